import { Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';

export interface TagListProps {
  /** Falsy entries are skipped. */
  tags?: readonly ReactNode[];
  /** A dot by default; `null` or `false` for none. */
  separator?: ReactNode;
  gap?: number;
  marginTop?: number;
  containerStyles?: StyleProp<ViewStyle>;
  testID?: string;
}

const getStyles = createThemedStyles(({ paragraphFontSize }) => {
  const diameter = paragraphFontSize / 3;
  return {
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      maxWidth: '100%',
      overflow: 'hidden',
    },
    cell: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: paragraphFontSize,
      maxWidth: '100%',
    },
    tvCell: { marginEnd: 5, marginBottom: 5 },
    dot: {
      width: diameter,
      height: diameter,
      marginHorizontal: diameter,
      borderRadius: diameter / 2,
      backgroundColor: '#ffffff44',
    },
  };
});

/** A wrapping row of tags with separators between them. */
export function TagList({
  tags,
  separator,
  gap = 5,
  marginTop,
  containerStyles,
  testID,
}: TagListProps) {
  const theme = useTheme();
  if (!tags?.length) return null;
  const styles = getStyles(theme);
  const isTV = theme.viewport === Viewport.TV;
  const dot = <View aria-hidden style={styles.dot} testID={testID && `${testID}-tag_separator`} />;
  const divider = separator === undefined ? dot : separator || null;
  return (
    <View
      importantForAccessibility="no"
      style={[styles.row, !isTV && { gap }, !!marginTop && { marginTop }, containerStyles]}
      testID={testID}
    >
      {tags.filter(Boolean).map((tag, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tags have no identity but their position.
        <Fragment key={index}>
          {index > 0 && divider}
          <View
            style={[styles.cell, isTV && !divider && styles.tvCell]}
            testID={testID && `${testID}-tag-index-${index}`}
          >
            {tag}
          </View>
        </Fragment>
      ))}
    </View>
  );
}
