import { StyleSheet, View } from 'react-native';
import { isIos } from '#/base/deviceType';
import { extractNodeText } from '#/text/extractNodeText';
import { MarkdownLink } from '#/text/markdown/MarkdownLink';
import type { MarkdownContext, MarkdownNode, MarkdownRules } from '#/text/markdown/types';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { Icon } from '../images/Icon';
import { MarkdownImage } from './MarkdownImage';

const BULLET_SIZE = 16;
const WEB_URL = /^https?:\/\//i;

function getListMark(node: MarkdownNode, { parents, styles, textStyle }: MarkdownContext) {
  if (parents.some(({ type }) => type === 'bullet_list')) {
    return (
      <View style={[styles.bullet_list_icon, isIos && layout.lowered]}>
        <Icon
          fill={String(textStyle.color ?? Style.WHITE_COLOR)}
          height={BULLET_SIZE}
          icon="Check"
          width={BULLET_SIZE}
        />
      </View>
    );
  }
  const list = parents.find(({ type }) => type === 'ordered_list');
  if (!list) return null;
  return (
    <QORText style={[textStyle, styles.ordered_list_icon]}>
      {(list.start ?? 1) + node.index}
      {node.marker}
    </QORText>
  );
}

/** The app's render rules for images, list items and links. */
export const defaultMarkdownRules: MarkdownRules = {
  image: ({ index, src, alt }) =>
    src && WEB_URL.test(src) ? <MarkdownImage alt={alt} key={index} src={src} /> : null,

  list_item: (node, children, context) => (
    <View key={node.index} style={[layout.item, context.styles.list_item]}>
      {getListMark(node, context)}
      <View style={layout.content}>{children}</View>
    </View>
  ),

  link: ({ index, href }, children, { onLinkPress, styles }) => (
    <MarkdownLink
      key={index}
      label={extractNodeText(children)}
      onPress={href && onLinkPress ? () => onLinkPress(href) : undefined}
      style={styles.link}
    >
      {children}
    </MarkdownLink>
  ),
};

const layout = StyleSheet.create({
  item: { flexDirection: 'row', minWidth: '100%' },
  content: { flex: 1 },
  lowered: { top: 2 },
});
