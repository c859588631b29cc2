/** Native uses the accessibility label instead: children of a labelled element aren't read out. */
export function SpokenText(_props: { children: string }) {
  return null;
}
