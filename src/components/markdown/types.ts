import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

export type MarkdownType =
  | 'body'
  | 'paragraph'
  | 'heading1'
  | 'heading2'
  | 'heading3'
  | 'heading4'
  | 'heading5'
  | 'heading6'
  | 'bullet_list'
  | 'ordered_list'
  | 'list_item'
  | 'link'
  | 'image'
  | 'code_inline'
  | 'code_block'
  | 'fence'
  | 'blockquote'
  | 'table'
  | 'tr'
  | 'th'
  | 'td'
  | 'hr'
  | 'strong'
  | 'em'
  | 's'
  | 'text';

export interface MarkdownNode {
  type: MarkdownType;
  /** Its place among its siblings. */
  index: number;
  children: MarkdownNode[];
  /** Of texts and code. */
  content?: string;
  /** Of a link. */
  href?: string;
  /** Of an image. */
  src?: string;
  alt?: string;
  /** Of an ordered list: its first number. */
  start?: number;
  /** Of an item of an ordered list: what stands after the number. */
  marker?: string;
}

/** Styles by element; the text styles of an element hold for everything inside it. */
export type MarkdownStyles = Partial<
  Record<MarkdownType | 'bullet_list_icon' | 'ordered_list_icon', TextStyle>
>;

export interface MarkdownContext {
  styles: MarkdownStyles;
  /** What the enclosing elements say about text. */
  textStyle: TextStyle;
  /** The enclosing elements, the nearest first. */
  parents: readonly MarkdownNode[];
  onLinkPress?: (href: string) => void;
  /** Of each run of text. */
  numberOfLines?: number;
}

/** Draws one element; `children` is what it holds, drawn already. */
export type MarkdownRule = (
  node: MarkdownNode,
  children: ReactNode,
  context: MarkdownContext,
) => ReactNode;

export type MarkdownRules = Partial<Record<MarkdownType, MarkdownRule>>;
