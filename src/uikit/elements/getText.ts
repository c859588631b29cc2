type LabelEntries = Readonly<Record<string, { value: string } | undefined>>;

/** The label's translation if there is one, else the plain text, else the label key. */
export function getText(text: string | undefined, labels: LabelEntries, label?: string): string {
  const entry = label && Object.hasOwn(labels, label) ? labels[label] : undefined;
  return entry ? entry.value : text || label || '';
}
