import { StyleSheet, View } from 'react-native';
import { highlight } from '#/lib/colors/highlight';
import type { MarkdownContext, MarkdownRule, MarkdownRules } from '#/text/markdown/types';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';

function getEnclosingFontSize({ parents, styles }: MarkdownContext): number | undefined {
  const enclosing = parents.find(({ type }) => type === 'blockquote' || type.startsWith('heading'));
  return enclosing && styles[enclosing.type]?.fontSize;
}

/** Renders code as small badges. */
export function getMarkdownBadgeRules(backgroundColor: string = Style.WHITE_COLOR): MarkdownRules {
  const renderBadge: MarkdownRule = ({ index, content }, _children, context) => {
    const fontSize = getEnclosingFontSize(context);
    return (
      <View key={index} style={[styles.badge, { backgroundColor }]}>
        <QORText style={[{ color: highlight(backgroundColor) }, !!fontSize && { fontSize }]}>
          {content}
        </QORText>
      </View>
    );
  };
  return { code_inline: renderBadge, code_block: renderBadge, fence: renderBadge };
}

const styles = StyleSheet.create({
  badge: {
    minHeight: 2 * Style.GUTTER_XX_SMALL,
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: Style.GUTTER_XX_SMALL,
    borderRadius: 3,
  },
});
