const LINE_BREAK = /<br *>/gi;
/** Bold image alt text that was meant as plain text. */
const BOLD_IMAGE = /\*\*!\[(.*?)\]\*\*/g;

/** Converts an article's editorial markup to renderable markdown. */
export function prepareArticleBody(body: string): string {
  return body.replace(LINE_BREAK, '\r\n\n').replace(BOLD_IMAGE, '[$1]');
}
