const ENTITIES = [
  ['&amp;', '&'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&#039;', "'"],
  ['&nbsp;', ' '],
] as const;

/** One entity after the other over the whole text, because the web service encodes some texts twice. */
export function decodeHTMLEntities(text: string): string {
  return ENTITIES.reduce(
    (decoded, [entity, character]) => decoded.replaceAll(entity, character),
    text,
  );
}
