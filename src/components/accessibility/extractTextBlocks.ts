import { isRecord } from '#/lib/isRecord';

/** The texts of the text blocks of a page element and all it holds, in their order. */
export function extractTextBlocks(elements: unknown): string[] {
  if (Array.isArray(elements)) return elements.flatMap(extractTextBlocks);
  if (!isRecord(elements)) return [];
  if (elements.$type !== 'textBlock') return Object.values(elements).flatMap(extractTextBlocks);
  const { attributes } = elements;
  const text = isRecord(attributes) ? attributes.text : undefined;
  return typeof text === 'string' && text ? [text] : [];
}
