const ENTITIES = [
  ['&amp;', '&'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&#039;', "'"],
  ['&nbsp;', ' '],
] as const;

/** Replaces the entities one after another, because the API double-encodes some strings. */
export function decodeHTMLEntities(text: string): string {
  return ENTITIES.reduce(
    (decoded, [entity, character]) => decoded.replaceAll(entity, character),
    text,
  );
}
