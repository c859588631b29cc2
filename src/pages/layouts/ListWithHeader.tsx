import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { DeviceInfo } from '#/base/DeviceInfo';
import type { AppDispatch } from '#/base/store';
import { Loader } from '#/components/Loader';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { ViewType } from '#/content/pageVocabulary';
import { Style } from '#/theme/Style';
import { ElementType } from '#/uikit/elements/vocabulary';
import { useContentView } from '../composed/ContentViewContext';
import { paddedContentColumn } from '../composed/contentColumn';
import { PageError } from '../composed/PageError';
import { usePagingProps } from '../composed/usePagingProps';
import { ElementBoundary } from '../engine/ElementBoundary';
import { getAttributes } from '../engine/elements';
import type { LayoutProps } from '../engine/types';
import { selectTab } from '../handlers/contentHandlers';
import { ViewActions } from '../view/actions';
import { getViewRequest } from '../view/getViewRequest';
import { BucketItem } from './BucketItem';
import {
  filterVisibleViewElementsByDevice,
  getListsOfTab,
  getRows,
  type ListRow,
  normalizeTabList,
  type TabList,
} from './tabLists';
import { useCMSListEvents } from './useCMSListEvents';

const VIEWABILITY = { itemVisiblePercentThreshold: 80 };
/** Element types that have no side padding of their own. */
const UNPADDED: readonly string[] = [
  ElementType.GRID_BLOCK,
  ElementType.GROUP_LIST,
  ElementType.TEXT_BLOCK,
];

/** A list throws if its viewability callback changes, so this one calls the latest listener. */
function useViewableRows(listener: (rows: ListRow[]) => void) {
  const latest = useRef(listener);
  useEffect(() => {
    latest.current = listener;
  });
  const [callback] = useState(
    () =>
      ({ viewableItems }: { viewableItems: { item: ListRow }[] }) =>
        latest.current(viewableItems.map(({ item }) => item)),
  );
  return callback;
}

/** A hero and tabs above the list of the selected tab, all scrolling together. */
export function ListWithHeader({ getZoneElements }: LayoutProps) {
  const dispatch = useDispatch<AppDispatch>();
  const view = useContentView();
  const { componentId, hasError, id, isFetchingNext, isUpdating, pageManager } = view;
  const { selectedSeasonId, selectedTab, type = '' } = view;
  const events = useCMSListEvents(view);
  const { height } = useWindowDimensions();

  const allLists = getZoneElements('list')
    .filter(filterVisibleViewElementsByDevice)
    .map(normalizeTabList);
  const lists = getListsOfTab(allLists, selectedTab);
  const { items: _items, ...attributes } = getAttributes<TabList>(
    lists.length === 1 ? lists[0] : undefined,
  );

  const selectFirstTab = useEffectEvent(() =>
    selectTab(componentId)({ tab: getAttributes<TabList>(allLists[0]).tab }),
  );
  useEffect(() => selectFirstTab(), []);

  // Until the chosen season arrives, the store has the episodes of the previous one.
  const isOtherSeason =
    (isUpdating || hasError) &&
    selectedSeasonId !== undefined &&
    type === ViewType.SERIES &&
    attributes.type === ViewType.SEASON &&
    String(attributes.id) !== String(selectedSeasonId);
  const rows = isOtherSeason ? [] : getRows(lists);

  const hasMore = Boolean(attributes.paging?.moreDataAvailable) && !isOtherSeason;
  const paging = usePagingProps(hasMore, () => {
    if (id === undefined) return;
    const timezone = DeviceInfo.timezone;
    dispatch(ViewActions.fetchNext({ attributes, id: String(id), timezone, type }));
  });

  const onViewableItemsChanged = useViewableRows(viewable => {
    events.trackListItemsViewed(viewable.flatMap(row => ('item' in row ? [row.item] : [])));
    // Within the minimum height, a list doesn't notice that its end has moved.
    const isAtEnd = viewable.length > 0 && viewable.at(-1)?.key === rows.at(-1)?.key;
    if (isAtEnd && paging.canFetchMore && !isFetchingNext) paging.onEndReached();
  });

  const renderRow = ({ item: row }: { item: ListRow }) => {
    if ('element' in row) {
      const style = UNPADDED.includes(row.element.$type) && paddedContentColumn;
      return <View style={style}>{pageManager?.build(row.element, { key: row.key })}</View>;
    }
    return (
      <ElementBoundary data={row.item}>
        <BucketItem
          bucketTitle={events.bucketTitle}
          index={row.index}
          item={row.item}
          list={row.list}
          onPress={events.trackListItemClick}
        />
      </ElementBoundary>
    );
  };

  const head = [...getZoneElements('header'), ...getZoneElements('A')].map((element, index) =>
    pageManager?.build(element, { key: `header-${index}` }),
  );
  const placeholder = isOtherSeason && (
    <View style={styles.loader}>
      <Loader />
    </View>
  );
  return (
    <EnhancedFlatList
      {...paging}
      aria-busy={isFetchingNext || isUpdating}
      // The minimum height keeps the tabs in place when a shorter list is selected.
      contentContainerStyle={{ minHeight: 1.5 * height, paddingBottom: Style.GUTTER }}
      data={rows}
      EmptyListComponent={hasError ? <PageError isFullScreen={false} /> : placeholder}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={<View style={styles.head}>{head}</View>}
      onRefresh={() => {
        if (id !== undefined)
          dispatch(ViewActions.fetch(getViewRequest(type, id, selectedSeasonId)));
      }}
      onViewableItemsChanged={onViewableItemsChanged}
      renderItem={renderRow}
      viewabilityConfig={VIEWABILITY}
    />
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: Style.CONTENT_PADDING },
  loader: { height: 2 * Style.GUTTER_BIGGEST },
});
