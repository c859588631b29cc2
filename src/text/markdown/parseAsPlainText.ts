import { decodeText } from './decodeText';
import type { MarkdownNode } from './types';

const IMAGES_AND_TAGS = /!\[[^\]]*\]\([^)]*\)|<\/?[a-z][^>]*>/gi;
const LINKS = /\[([^\]]*)\]\([^)]*\)/g;
const HEADING = /^#+ /gm;
const EMPHASIS = /(\*\*|__|~~|[*`])(\S(?:.*?\S)?)\1/g;

/** A longer paragraph keeps its markup: the patterns take quadratic time on unclosed brackets. */
const MAX_LENGTH = 2000;

function removeMarkup(text: string): string {
  if (text.length > MAX_LENGTH) return text;
  return text
    .replace(IMAGES_AND_TAGS, '')
    .replace(LINKS, '$1')
    .replace(HEADING, '')
    .replace(EMPHASIS, '$2');
}

function toParagraph(source: string, index: number): MarkdownNode {
  const content = decodeText(removeMarkup(source).replace(/ *\n */g, ' '));
  return {
    type: 'paragraph',
    index,
    children: [{ type: 'text', index: 0, children: [], content }],
  };
}

/** A cheap approximation of `parseMarkdown`: paragraphs, with the common markup removed. */
export function parseAsPlainText(text: string): MarkdownNode {
  return {
    type: 'body',
    index: 0,
    children: text
      .trim()
      .split(/\n\s*\n/)
      .map(toParagraph),
  };
}
