import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { HorizontalCardList } from '#/components/lists/HorizontalCardList';
import { Style } from '#/theme/Style';
import { type BuiltElement, getBuiltElements, getHeadings } from '../builtElements';
import { usePagingProps } from '../usePagingProps';
import { CardCell } from './CardCell';
import type { CardListProps } from './types';

interface CardRowProps {
  cards: BuiltElement[];
  hasMore: boolean;
  onEndReached: () => void;
}

const CARD_WIDTH = Style.COMPOSED_CAROUSEL_CARD_WIDTH;
const CELL_WIDTH = CARD_WIDTH + 2 * Style.CARD_GAP;
/** A wide image and two lines of text. */
const USUAL_HEIGHT = Math.round((CARD_WIDTH * 9) / 16) + 60;

/** The page decides what a card contains, so the row grows to its tallest card. */
function CardRow({ cards, hasMore, onEndReached }: CardRowProps) {
  const [height, setHeight] = useState(USUAL_HEIGHT);
  const renderCard = (card: BuiltElement) => (
    <View
      key={card.key}
      onLayout={({ nativeEvent: { layout } }) =>
        setHeight(current => Math.max(current, Math.ceil(layout.height)))
      }
    >
      <CardCell card={card} style={styles.rowCell} />
    </View>
  );
  return (
    <HorizontalCardList
      cellHeight={height}
      cellWidth={CELL_WIDTH}
      data={cards}
      hasMore={hasMore}
      inset={Style.CONTENT_PADDING - Style.CARD_GAP}
      isUrgent
      onEndReached={onEndReached}
      renderItem={renderCard}
    />
  );
}

/** A row of cards, or a column if the element's style says so. */
export function ComposedCardCarousel({ actions, cards, onAction, style, title }: CardListProps) {
  const next = actions?.next;
  const paging = usePagingProps(Boolean(next), () => onAction?.(next));
  const built = getBuiltElements(cards);
  return (
    <View style={styles.container}>
      <View style={styles.title}>{getHeadings(title)}</View>
      {style?.['type'] === 'vertical' ? (
        <EnhancedFlatList
          {...paging}
          data={built}
          EmptyListComponent={null}
          enableRefresh={false}
          keyExtractor={({ key }) => String(key)}
          renderItem={({ item }) => <CardCell card={item} style={styles.cell} />}
          style={styles.column}
        />
      ) : (
        <>
          <CardRow cards={built} hasMore={paging.canFetchMore} onEndReached={paging.onEndReached} />
          {paging.ListFooterComponent}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', gap: Style.GUTTER_SMALL },
  title: { alignItems: 'flex-start', paddingHorizontal: Style.CONTENT_PADDING },
  column: { marginBottom: Style.GUTTER_BIG, marginHorizontal: Style.CONTENT_PADDING },
  cell: { width: CARD_WIDTH },
  rowCell: { width: CARD_WIDTH, marginHorizontal: Style.CARD_GAP },
});
