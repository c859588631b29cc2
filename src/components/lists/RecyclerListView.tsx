import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isE2E } from '#/base/environment';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { isDeepEqual } from '#/lib/isDeepEqual';
import { FixedSizeList } from '#/platform/fixedSizeList';
import type { FixedSizeListRef } from '#/platform/fixedSizeList/types';
import { RefreshControl } from '#/platform/refreshControl';
import { Style } from '#/theme/Style';
import { Loader } from '../Loader';

export interface RecyclerListViewRef {
  scrollToOffset(x: number, y: number, animated?: boolean): void;
}

interface RecyclerListViewProps<Item> {
  data: readonly Item[];
  renderItem: (layoutType: string, item: Item, index: number) => ReactNode;
  /** The size of each item, read on mount. */
  width: number;
  height: number;
  horizontal?: boolean;
  /** Loads the next page at the end of the list, while there is more. */
  enableLazyLoad?: boolean;
  hasMoreResults?: boolean;
  onEndReached?: () => void;
  enableRefresh?: boolean;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Snaps to item boundaries. */
  shouldSnapToGrid?: boolean;
  InfiniteLoader?: ReactNode;
  ListFooterComponent?: ReactNode;
  initialRenderIndex?: number;
  /** How far beyond the viewport items are rendered, in points. */
  renderAheadOffset?: number;
  /** Re-renders the items when it changes. */
  extendedState?: object;
  contentContainerStyle?: StyleProp<ViewStyle>;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  accessibilityLabel?: string;
  testID?: string;
  ref?: Ref<RecyclerListViewRef>;
}

const LAYOUT_TYPE = 'default';
/** Distance from the end, in points, at which the next page is requested. */
const END_DISTANCE = 150;
const LOADER_SIZE = Style.DEFAULT_LOADER_SIZE / 2;

/** Keeps the previous array while the new one is deeply equal. */
function useStableData<Item>(data: readonly Item[]): readonly Item[] {
  const [held, setHeld] = useState(data);
  if (held === data || isDeepEqual(held, data)) return held;
  setHeld(data);
  return data;
}

function MoreLoader() {
  return (
    <View style={styles.moreLoader}>
      <Loader size={LOADER_SIZE} />
    </View>
  );
}

/** A long list of fixed-size items that recycles off-screen views. */
export function RecyclerListView<Item>({
  data,
  renderItem,
  width,
  height,
  horizontal = false,
  enableLazyLoad = true,
  hasMoreResults = false,
  onEndReached,
  enableRefresh = true,
  onRefresh,
  refreshing = false,
  shouldSnapToGrid = false,
  InfiniteLoader = <MoreLoader />,
  ListFooterComponent,
  initialRenderIndex,
  renderAheadOffset,
  extendedState,
  contentContainerStyle,
  ref,
  ...listProps
}: RecyclerListViewProps<Item>) {
  const list = useRef<FixedSizeListRef>(null);
  const [size] = useState({ width, height });
  const [viewport, setViewport] = useState(horizontal ? Style.DEVICE_WIDTH : Style.DEVICE_HEIGHT);
  const items = useStableData(data);

  useImperativeHandle(ref, () => ({
    scrollToOffset: (x, y, animated = false) =>
      list.current?.scrollToOffset({ offset: horizontal ? x : y, animated }),
  }));

  const snapping = shouldSnapToGrid && {
    decelerationRate: 'normal' as const,
    snapToInterval: horizontal ? size.width : size.height,
  };
  return (
    <FixedSizeList
      {...listProps}
      {...snapping}
      contentContainerStyle={StyleSheet.flatten(contentContainerStyle)}
      data={items}
      drawDistance={renderAheadOffset}
      extraData={extendedState}
      horizontal={horizontal}
      initialScrollIndex={initialRenderIndex}
      itemWidth={size.width}
      ListFooterComponent={
        <>
          {hasMoreResults && !isE2E() && InfiniteLoader}
          {ListFooterComponent}
        </>
      }
      maintainVisibleContentPosition={{ disabled: true }}
      onEndReached={() => {
        if (enableLazyLoad && hasMoreResults) onEndReached?.();
      }}
      onEndReachedThreshold={END_DISTANCE / viewport}
      onLayout={({ nativeEvent: { layout } }) => {
        const length = horizontal ? layout.width : layout.height;
        if (length > 0) setViewport(length);
      }}
      ref={list}
      refreshControl={
        enableRefresh && onRefresh ? (
          <RefreshControl
            accessibilityLabel={getLabel(LABELS.refresh)}
            color={Style.WHITE_COLOR}
            onRefresh={onRefresh}
            refreshing={refreshing}
          />
        ) : undefined
      }
      renderItem={({ item, index }) => (
        <View style={size}>{renderItem(LAYOUT_TYPE, item, index)}</View>
      )}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      // A horizontal list doesn't derive its height from its items.
      style={horizontal ? { height: size.height } : undefined}
    />
  );
}

const styles = StyleSheet.create({
  moreLoader: { width: 20, height: LOADER_SIZE, marginVertical: 10 },
});
