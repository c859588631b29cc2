import { decodeHTMLEntities } from './decodeHTMLEntities';

test.each([
  ['Tom &amp; Ann&#039;s &lt;3', "Tom & Ann's <3"],
  ['twice &amp;quot;encoded&amp;quot;', 'twice "encoded"'],
  ['a&nbsp;b', 'a b'],
])('decodes "%s" to "%s"', (text, decoded) => {
  expect(decodeHTMLEntities(text)).toBe(decoded);
});
