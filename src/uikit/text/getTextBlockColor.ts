const TAG_COLOR = '#9D9E9F';

/** Tags are dimmer than the surrounding text, unless the page sets a colour. */
export function getTextBlockColor(color: string | undefined, isTag: boolean): string | undefined {
  return isTag ? (color ?? TAG_COLOR) : color;
}
