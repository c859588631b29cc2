import { StyleSheet, View } from 'react-native';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { MouseScroll } from '#/platform/mouseScroll';
import { Style } from '#/theme/Style';
import { getBuiltElements } from '../builtElements';
import { usePagingProps } from '../usePagingProps';
import { CardCell } from './CardCell';
import type { CardListProps } from './types';

/** A row of cards, or a column if the element's style says so. */
export function ComposedCardCarousel({ actions, cards, onAction, style, title }: CardListProps) {
  const next = actions?.next;
  const paging = usePagingProps(Boolean(next), () => onAction?.(next));
  const isHorizontal = style?.['type'] !== 'vertical';
  const heading = getBuiltElements(title);
  const Frame = isHorizontal ? MouseScroll : View;
  return (
    <View style={styles.container}>
      {heading.length > 0 && <View style={styles.title}>{heading}</View>}
      <Frame style={isHorizontal ? styles.row : styles.column}>
        <EnhancedFlatList
          {...paging}
          contentContainerStyle={isHorizontal && styles.rowContent}
          data={getBuiltElements(cards)}
          directionalLockEnabled
          EmptyListComponent={null}
          enableRefresh={false}
          horizontal={isHorizontal}
          keyExtractor={({ key }) => String(key)}
          renderItem={({ item }) => (
            <CardCell card={item} style={[styles.cell, isHorizontal && styles.rowCell]} />
          )}
        />
      </Frame>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  title: { alignItems: 'flex-start', paddingHorizontal: Style.CONTENT_PADDING },
  row: { marginTop: Style.GUTTER_SMALL },
  rowContent: { paddingHorizontal: Style.CONTENT_PADDING - Style.CARD_GAP },
  column: {
    marginTop: Style.GUTTER_SMALL,
    marginBottom: Style.GUTTER_BIG,
    marginHorizontal: Style.CONTENT_PADDING,
  },
  cell: { width: Style.COMPOSED_CAROUSEL_CARD_WIDTH },
  rowCell: { margin: Style.CARD_GAP },
});
