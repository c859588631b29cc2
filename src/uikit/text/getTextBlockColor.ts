const TAG_COLOR = '#9D9E9F';

/** Tags stand back behind the texts around them, unless the page colours them. */
export function getTextBlockColor(color: string | undefined, isTag: boolean): string | undefined {
  return isTag ? (color ?? TAG_COLOR) : color;
}
