/**
 * Inserts a text before the anchor, unless it is there already. Without the anchor the build stops:
 * when the template of a generated file changes, the text must not be lost unnoticed.
 */
module.exports = function insertBefore(contents, anchor, text) {
  if (contents.includes(text)) return contents;
  if (!contents.includes(anchor)) throw new Error(`A generated file lacks this line: ${anchor}`);
  return contents.replace(anchor, () => text + anchor);
};
