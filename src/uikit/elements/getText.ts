type LabelEntries = Readonly<Record<string, { value: string } | undefined>>;

/** The text of the label where one is named, else the plain text, else the name of the label. */
export function getText(text: string | undefined, labels: LabelEntries, label?: string): string {
  const entry = label && Object.hasOwn(labels, label) ? labels[label] : undefined;
  return entry ? entry.value : text || label || '';
}
