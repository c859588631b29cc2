import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { NoResults } from '#/components/NoResults';
import { Style } from '#/theme/Style';
import type { CMSElement } from '#/uikit/elements/types';
import { useContentView } from '../ContentViewContext';
import { GridCard } from './GridCard';
import type { CardListProps } from './types';
import { useGridListProps } from './useGridListProps';

/** A grid of one to three columns whose cards set their own height. */
export function ComposedCardListGrid(props: CardListProps) {
  // The column count depends on the orientation, which `Style` tracks outside React.
  'use no memo';
  const { emptyDescription, emptyTitle, gap, showFallbackCards } = props;
  const { isUpdating, pageManager } = useContentView();
  const listProps = useGridListProps(props);
  const window = useWindowDimensions();

  const columns = Style.NUMBER_OF_COLUMNS;
  const margin = gap === undefined ? Style.CARD_GAP : gap / 2;
  const inset = Style.CONTENT_PADDING - margin;
  const width = (window.width - 2 * inset) / columns - 2 * margin;

  return (
    <View style={styles.container}>
      <EnhancedFlatList<CMSElement>
        {...listProps}
        columnWrapperStyle={columns > 1 && gap === undefined ? styles.row : undefined}
        contentContainerStyle={{ paddingBottom: Style.CONTENT_PADDING, paddingHorizontal: inset }}
        initialNumToRender={10}
        isFetching={isUpdating}
        key={`list-legacy-${columns}`}
        ListHeaderComponent={
          showFallbackCards && (
            <NoResults
              description={emptyDescription}
              isFullScreen={false}
              style={styles.notice}
              title={emptyTitle}
            />
          )
        }
        numColumns={columns}
        renderItem={({ item }) => (
          <GridCard card={item} margin={margin} pageManager={pageManager} width={width} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  row: { marginTop: Style.GUTTER },
  notice: { paddingVertical: Style.GUTTER_XX_SMALL },
});
