import { type MarkedToken, marked, type Token, type Tokens } from 'marked';
import { decodeText } from './decodeText';
import type { MarkdownNode, MarkdownType } from './types';

type NewNode = Omit<MarkdownNode, 'index' | 'children'> & { children?: MarkdownNode[] };

/** Tags whose content must not be displayed. */
const HIDDEN_TAGS = /<(script|style|template)\b[\s\S]*?(<\/\1\s*>|$)|<!--[\s\S]*?(-->|$)/gi;
const TAGS = /<\/?[a-z][^>]*>/gi;
const LINE_BREAK = /<br\s*\/?>/gi;
const MARKER = /^\s*\d+([.)])/;

function place(nodes: NewNode[]): MarkdownNode[] {
  return nodes.map((node, index) => ({ ...node, index, children: node.children ?? [] }));
}

const textNode = (content: string): NewNode => ({ type: 'text', content });

/** Soft line breaks become spaces; hard breaks have their own element. */
const toLine = (text: string): string => decodeText(text.replace(/ *\n */g, ' '));

/** HTML is never rendered: tags are stripped and only the text remains. */
function fromHtml(html: string): NewNode[] {
  const text = html.replace(LINE_BREAK, '\n').replace(TAGS, '');
  return text ? [textNode(decodeText(text))] : [];
}

function fromList({ ordered, start, items }: Tokens.List): NewNode {
  const children = items.map(
    (item): NewNode => ({
      type: 'list_item',
      marker: MARKER.exec(item.raw)?.[1],
      children: toNodes(item.tokens),
    }),
  );
  return {
    type: ordered ? 'ordered_list' : 'bullet_list',
    start: ordered && start !== '' ? start : undefined,
    children: place(children),
  };
}

function fromTable({ header, rows }: Tokens.Table): NewNode {
  const toRow = (type: MarkdownType, cells: Tokens.TableCell[]): NewNode => ({
    type: 'tr',
    children: place(cells.map(cell => ({ type, children: toNodes(cell.tokens) }))),
  });
  return {
    type: 'table',
    children: place([toRow('th', header), ...rows.map(row => toRow('td', row))]),
  };
}

function fromToken(token: MarkedToken): NewNode[] {
  switch (token.type) {
    case 'paragraph':
    case 'blockquote':
    case 'strong':
    case 'em':
      return [{ type: token.type, children: toNodes(token.tokens) }];
    case 'heading':
      return [{ type: `heading${token.depth}` as MarkdownType, children: toNodes(token.tokens) }];
    case 'del':
      return [{ type: 's', children: toNodes(token.tokens) }];
    case 'link':
      return [{ type: 'link', href: decodeText(token.href), children: toNodes(token.tokens) }];
    case 'image':
      return [{ type: 'image', src: decodeText(token.href), alt: decodeText(token.text) }];
    case 'list':
      return [fromList(token)];
    case 'table':
      return [fromTable(token)];
    case 'code':
      return [{ type: token.codeBlockStyle ? 'code_block' : 'fence', content: token.text }];
    case 'codespan':
      return [{ type: 'code_inline', content: token.text }];
    case 'hr':
      return [{ type: 'hr' }];
    case 'br':
      return [textNode('\n')];
    case 'html':
      return fromHtml(token.text);
    case 'escape':
      return [textNode(token.text)];
    case 'text':
      return token.tokens ? toNewNodes(token.tokens) : [textNode(toLine(token.text))];
    default:
      return [];
  }
}

const toNewNodes = (tokens: Token[]): NewNode[] =>
  tokens.flatMap(token => fromToken(token as MarkedToken));

function toNodes(tokens: Token[] = []): MarkdownNode[] {
  return place(toNewNodes(tokens));
}

/** Parses Markdown into a node tree. */
export function parseMarkdown(text: string): MarkdownNode {
  return { type: 'body', index: 0, children: toNodes(marked.lexer(text.replace(HIDDEN_TAGS, ''))) };
}
