import { isRecord } from '#/lib/isRecord';

/** Collects, in order, the text of all text blocks in a page element and its descendants. */
export function extractTextBlocks(elements: unknown): string[] {
  if (Array.isArray(elements)) return elements.flatMap(extractTextBlocks);
  if (!isRecord(elements)) return [];
  if (elements.$type !== 'textBlock') return Object.values(elements).flatMap(extractTextBlocks);
  const { attributes } = elements;
  const text = isRecord(attributes) ? attributes.text : undefined;
  return typeof text === 'string' && text ? [text] : [];
}
