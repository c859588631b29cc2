const LINE_BREAK = /<br *>/gi;
/** A picture's description in bold letters, which was meant as plain words. */
const BOLD_PICTURE = /\*\*!\[(.*?)\]\*\*/g;

/** Brings the text of an article, as editors write it, into the form that can be drawn. */
export function prepareArticleBody(body: string): string {
  return body.replace(LINE_BREAK, '\r\n\n').replace(BOLD_PICTURE, '[$1]');
}
