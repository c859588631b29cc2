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
  /** Index among its siblings. */
  index: number;
  children: MarkdownNode[];
  /** For text and code nodes. */
  content?: string;
  /** For links. */
  href?: string;
  /** For images. */
  src?: string;
  alt?: string;
  /** For ordered lists: the first number. */
  start?: number;
  /** For ordered list items: the delimiter after the number. */
  marker?: string;
}

/** Styles by element; descendants inherit an element's text styles. */
export type MarkdownStyles = Partial<
  Record<MarkdownType | 'bullet_list_icon' | 'ordered_list_icon', TextStyle>
>;

export interface MarkdownContext {
  styles: MarkdownStyles;
  /** The text style inherited from ancestors. */
  textStyle: TextStyle;
  /** Ancestor nodes, nearest first. */
  parents: readonly MarkdownNode[];
  onLinkPress?: (href: string) => void;
  /** Applies to each run of text. */
  numberOfLines?: number;
}

/** Renders one node; `children` is already rendered. */
export type MarkdownRule = (
  node: MarkdownNode,
  children: ReactNode,
  context: MarkdownContext,
) => ReactNode;

export type MarkdownRules = Partial<Record<MarkdownType, MarkdownRule>>;
