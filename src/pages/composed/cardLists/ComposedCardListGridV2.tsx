import { useWindowDimensions, View } from 'react-native';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import { Loader } from '#/components/Loader';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { Style } from '#/theme/Style';
import type { CMSElement } from '#/uikit/elements/types';
import { CardSizeType } from '#/uikit/theme/vocabulary';
import { getBuiltElements } from '../builtElements';
import { useContentView } from '../ContentViewContext';
import { PageError } from '../PageError';
import { GridCard } from './GridCard';
import type { CardListProps } from './types';
import { useGridListProps } from './useGridListProps';

/** Image height divided by width. */
const RATIOS: Record<CardSizeType, number> = {
  [CardSizeType.DEFAULT]: 9 / 16,
  [CardSizeType.PLAYLIST]: 1.1,
  [CardSizeType.POSTERS]: 3 / 2,
  [CardSizeType.SECTION]: 1.1,
};

/** A grid whose card size follows from the window, with a header that scrolls away. */
export function ComposedCardListGridV2(props: CardListProps) {
  // The column count depends on the orientation, which `Style` tracks outside React.
  'use no memo';
  const { gap, header, isBelowHeader } = props;
  const { hasError, isUpdating, pageManager } = useContentView();
  const listProps = useGridListProps(props);
  const window = useWindowDimensions();
  const topBar = useTopBarOffset();

  const sizeType =
    Object.values(CardSizeType).find(type => type === props.sizeType) ?? CardSizeType.DEFAULT;
  const columns = Style.getV2GridColumns(sizeType);
  const margin = gap === undefined ? Style.CARD_GAP : gap / 2;
  const width = Style.getV2GridCardWidth(sizeType, window.width, margin);
  const inset = Style.CONTENT_PADDING - margin;
  const height = width * RATIOS[sizeType];

  const placeholder = isUpdating ? (
    <View style={{ height: window.height / 2 }}>
      <Loader />
    </View>
  ) : (
    <PageError />
  );
  return (
    <>
      <EnhancedFlatList<CMSElement>
        {...listProps}
        contentContainerStyle={{
          paddingTop: isBelowHeader ? 0 : Style.SCREEN_PADDING_TOP,
          paddingBottom: Style.CONTENT_PADDING,
          paddingHorizontal: inset,
        }}
        EmptyListComponent={isUpdating || hasError ? placeholder : undefined}
        key={columns}
        ListHeaderComponent={
          <View style={{ marginHorizontal: -inset }}>{getBuiltElements(header)}</View>
        }
        numColumns={columns}
        onScroll={topBar.onScroll}
        renderItem={({ item }) => (
          <GridCard
            card={item}
            height={height}
            margin={margin}
            pageManager={pageManager}
            width={width}
          />
        )}
      />
      {/* Undefined outside a grid page, where the list doesn't reach the top bar. */}
      {isBelowHeader === false && <TopBarBackdrop offset={topBar.offset} />}
    </>
  );
}
