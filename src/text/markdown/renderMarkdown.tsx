import type { ReactNode } from 'react';
import { type TextStyle, View } from 'react-native';
import { QORText } from '../QORText';
import { splitStyle } from './splitStyle';
import type {
  MarkdownContext,
  MarkdownNode,
  MarkdownRule,
  MarkdownRules,
  MarkdownType,
} from './types';

const OWN_STYLES: Partial<Record<MarkdownType, TextStyle>> = {
  strong: { fontWeight: 'bold' },
  em: { fontStyle: 'italic' },
  s: { textDecorationLine: 'line-through' },
  hr: { height: 1, marginVertical: 12, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  tr: { flexDirection: 'row' },
  th: { flex: 1, padding: 5, fontWeight: 'bold' },
  td: { flex: 1, padding: 5 },
};

/** Inline elements; all others are blocks. */
const INLINE: ReadonlySet<MarkdownType> = new Set([
  'text',
  'strong',
  'em',
  's',
  'link',
  'code_inline',
]);

/** An image is always a block, even inside a line of text or a link. */
function isInline(node: MarkdownNode): boolean {
  return INLINE.has(node.type) && node.children.every(isInline);
}

const getStyle = (type: MarkdownType, { styles }: MarkdownContext): TextStyle => ({
  ...OWN_STYLES[type],
  ...styles[type],
});

const renderBox: MarkdownRule = (node, children, context) => (
  <View key={node.index} style={splitStyle(getStyle(node.type, context)).box}>
    {children}
  </View>
);

const renderSpan: MarkdownRule = (node, children, context) => (
  <QORText key={node.index} style={getStyle(node.type, context)}>
    {children}
  </QORText>
);

const renderCode: MarkdownRule = (node, _children, context) => (
  <View key={node.index} style={splitStyle(getStyle(node.type, context)).box}>
    <QORText style={context.textStyle}>{node.content}</QORText>
  </View>
);

const baseRules: MarkdownRules = {
  text: node => node.content,
  strong: renderSpan,
  em: renderSpan,
  s: renderSpan,
  code_inline: (node, _children, context) => renderSpan(node, node.content, context),
  code_block: renderCode,
  fence: renderCode,
};

/** Gives text inside a heading the heading role and level. */
function getHeadingRole({ parents }: MarkdownContext): object {
  const heading = parents.find(({ type }) => type.startsWith('heading'));
  return heading ? { role: 'heading', 'aria-level': Number(heading.type.at(-1)) } : {};
}

/** Groups adjacent inline nodes so that they render in one `Text`. */
function groupRuns(nodes: readonly MarkdownNode[]): MarkdownNode[][] {
  const groups: MarkdownNode[][] = [];
  for (const node of nodes) {
    const [first] = groups.at(-1) ?? [];
    if (first && isInline(first) && isInline(node)) groups.at(-1)?.push(node);
    else groups.push([node]);
  }
  return groups;
}

function renderRun(run: MarkdownNode[], rules: MarkdownRules, context: MarkdownContext): ReactNode {
  return (
    <QORText
      {...getHeadingRole(context)}
      key={run[0]?.index}
      numberOfLines={context.numberOfLines}
      style={context.textStyle}
    >
      {run.map(node => renderNode(node, rules, context))}
    </QORText>
  );
}

function renderChildren(
  node: MarkdownNode,
  rules: MarkdownRules,
  context: MarkdownContext,
): ReactNode {
  if (isInline(node)) return node.children.map(child => renderNode(child, rules, context));
  return groupRuns(node.children).map(group => {
    const [first] = group;
    return first && !isInline(first)
      ? renderNode(first, rules, context)
      : renderRun(group, rules, context);
  });
}

function renderNode(node: MarkdownNode, rules: MarkdownRules, outer: MarkdownContext): ReactNode {
  const { text } = splitStyle(getStyle(node.type, outer));
  const context = { ...outer, textStyle: { ...outer.textStyle, ...text } };
  const inner = { ...context, parents: [node, ...outer.parents] };
  const rule = rules[node.type] ?? baseRules[node.type] ?? renderBox;
  return rule(node, renderChildren(node, rules, inner), context);
}

/** Renders a node tree with the given rules, falling back to the built-in ones. */
export function renderMarkdown(
  node: MarkdownNode,
  rules: MarkdownRules,
  context: Omit<MarkdownContext, 'parents' | 'textStyle'>,
): ReactNode {
  return renderNode(node, rules, { ...context, parents: [], textStyle: {} });
}
