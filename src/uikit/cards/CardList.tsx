import { type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { Colors } from '#/lib/colors/Colors';
import { Button } from '../buttons/Button';
import { ButtonType } from '../buttons/ButtonType';
import { parseToNumber } from '../elements/parseToNumber';
import { createThemedStyles } from '../styling/createThemedStyles';
import { ScreenReader } from '../text/ScreenReader';
import { TextBlock } from '../text/TextBlock';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { CardListType } from './CardListType';
import { useResultsAnnouncement } from './useResultsAnnouncement';

export interface CardListProps {
  cards?: readonly ReactElement[];
  type?: CardListType;
  /** Rendered under the cards. */
  button?: ReactNode;
  emptyTitle?: string;
  emptyDescription?: string;
  /** The search that the cards are results of. */
  query?: string;
  shouldAnnounceEmpty?: boolean;
  /** Shows `fallbackCards`, if there are any, under the empty state instead of `cards`. */
  showFallbackCards?: boolean;
  fallbackCards?: readonly ReactElement[];
  gap?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const getStyles = createThemedStyles(theme => ({
  emptyState: { width: '100%', gap: theme.paragraphFontSize },
  shownEmptyState: { marginVertical: theme.paragraphFontSize },
  list: { alignItems: 'center', gap: theme.gap * 2, marginBottom: theme.gap * 2 },
  grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap' },
}));

function Grid({ children, gap, style, testID }: CardListProps & { children: ReactElement[] }) {
  const theme = useTheme();
  const [width, setWidth] = useState(0);
  const spacing = gap || (parseToNumber(StyleSheet.flatten(style)?.gap) ?? theme.gap * 2);
  const fitting = Math.floor((width + spacing) / (theme.cardWidth + spacing));
  const columns = theme.viewport === Viewport.MOBILE ? 1 : Math.max(fitting, 1);
  const cell: ViewStyle = {
    // Rounded down, or a rounding error would push a row's last cell onto the next row.
    width: columns > 1 ? Math.floor((width + spacing) / columns - spacing) : '100%',
  };
  return (
    <View style={[{ width: '100%' }, style]} testID={testID}>
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[getStyles(theme).grid, { gap: spacing }]}
      >
        {children.map((child, index) => (
          <View key={child.key ?? index} style={cell}>
            {child}
          </View>
        ))}
      </View>
    </View>
  );
}

/** Cards in a grid, with an empty state. */
export function CardList({
  cards = [],
  type,
  button,
  emptyTitle = '',
  emptyDescription,
  query,
  shouldAnnounceEmpty,
  showFallbackCards,
  fallbackCards = [],
  ...gridProps
}: CardListProps) {
  const styles = getStyles(useTheme());
  const { back, next } = useLabels(['back', 'next']);
  const isEmpty = cards.length === 0;
  const announcement = useResultsAnnouncement({ isEmpty, emptyTitle, query });
  const isFallback = showFallbackCards === true && fallbackCards.length > 0;
  const showsTitle = (isEmpty || isFallback) && !!emptyTitle;
  const showsDescription = (isEmpty || isFallback) && !!emptyDescription;
  const shownCards = isFallback ? fallbackCards : cards;
  const cells =
    type === CardListType.VERTICAL || type === CardListType.HORIZONTAL
      ? [
          <Button key="back" text={back.value} type={ButtonType.TERTIARY} />,
          ...shownCards,
          <Button key="next" text={next.value} type={ButtonType.TERTIARY} />,
        ]
      : [...shownCards];
  const emptyText = { color: Colors.GREY, textAlign: 'center' } as const;

  return (
    <>
      <View style={[styles.emptyState, (showsTitle || showsDescription) && styles.shownEmptyState]}>
        {showsTitle && (
          <View aria-hidden>
            <TextBlock {...emptyText} fontSizeMultiplier={1.5} text={emptyTitle} />
          </View>
        )}
        {shouldAnnounceEmpty === true && <ScreenReader announcement={announcement} />}
        {showsDescription && (
          <TextBlock {...emptyText} fontSizeMultiplier={1.2} text={emptyDescription} />
        )}
      </View>
      <View style={styles.list}>
        <Grid {...gridProps}>{cells}</Grid>
        {button}
      </View>
    </>
  );
}
