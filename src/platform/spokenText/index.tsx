/** On phones a label says it: what stands inside an element with one isn't read. */
export function SpokenText(_props: { children: string }) {
  return null;
}
