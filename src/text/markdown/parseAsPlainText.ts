import { decodeText } from './decodeText';
import type { MarkdownNode } from './types';

const IMAGES_AND_TAGS = /!\[[^\]]*\]\([^)]*\)|<\/?[a-z][^>]*>/gi;
const LINKS = /\[([^\]]*)\]\([^)]*\)/g;
const HEADING = /^#+ /gm;
const EMPHASIS = /(\*\*|__|~~|[*`])(\S(?:.*?\S)?)\1/g;

function toParagraph(source: string, index: number): MarkdownNode {
  const text = source
    .replace(IMAGES_AND_TAGS, '')
    .replace(LINKS, '$1')
    .replace(HEADING, '')
    .replace(EMPHASIS, '$2')
    .replace(/ *\n */g, ' ');
  const content = decodeText(text);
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
