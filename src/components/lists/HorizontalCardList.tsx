import {
  memo,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { isE2E } from '#/base/environment';
import { containedCell } from '#/platform/flatList/containedCell';
import { MouseScroll } from '#/platform/mouseScroll';
import { getOffset, getScrolled } from '#/platform/sideScroll/getScrolled';
import { Style } from '#/theme/Style';
import { Loader } from '../Loader';

interface HorizontalCardListProps<Item> {
  data: readonly Item[];
  /** Must be stable across renders: a new function re-renders every card. */
  renderItem: (item: Item, index: number) => ReactNode;
  /** The size of each cell. */
  cellWidth: number;
  cellHeight: number;
  /** Padding before the first cell and after the last. */
  inset?: number;
  hasMore?: boolean;
  onEndReached?: () => void;
  /** Renders the cards immediately; otherwise they are deferred so that they don't drop frames. */
  isUrgent?: boolean;
  /** The scroll offset on mount, in points. */
  initialScrolled?: number;
  onScrolled?: (distance: number) => void;
}

/** Distance from the end, in points, at which the next page is requested. */
const END_DISTANCE = 150;
const LOADER_SIZE = Style.DEFAULT_LOADER_SIZE / 2;
const LOADER_SPACE = 2 * LOADER_SIZE;

interface CellProps<Item> extends Pick<HorizontalCardListProps<Item>, 'renderItem'> {
  item: Item;
  index: number;
  width: number;
  height: number;
  start: number;
}

/**
 * Memoised: scrolling re-renders the list often, but only cells whose item changed need to
 * re-render.
 */
const Cell = memo(function Cell({ item, index, renderItem, ...place }: CellProps<unknown>) {
  return <View style={[styles.cell, place]}>{renderItem(item, index)}</View>;
}) as <Item>(props: CellProps<Item>) => ReactNode;

function CardScroller<Item>({
  data,
  renderItem,
  cellWidth,
  cellHeight,
  inset = 0,
  hasMore = false,
  onEndReached,
  initialScrolled = 0,
  onScrolled,
}: HorizontalCardListProps<Item>) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [width, setWidth] = useState(Style.DEVICE_WIDTH);
  const length = 2 * inset + data.length * cellWidth;
  const getIndex = (distance: number) => Math.max(0, Math.floor((distance - inset) / cellWidth));
  const [firstSeen, setFirstSeen] = useState(() => getIndex(initialScrolled));
  const scrolled = useRef(initialScrolled);
  const requestedAtLength = useRef<number>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: restores the scroll position on mount only.
  useLayoutEffect(() => {
    if (!scrolled.current) return;
    const x = getOffset(scrolled.current, length, width);
    scroller.current?.scrollTo({ x, animated: false });
  }, []);

  function lookForEnd() {
    const isNear = length - width - scrolled.current < END_DISTANCE;
    if (!isNear || !hasMore) {
      requestedAtLength.current = undefined;
    } else if (requestedAtLength.current !== data.length) {
      requestedAtLength.current = data.length;
      onEndReached?.();
    }
  }
  // A list that fits in the window is at its end without ever scrolling.
  useEffect(lookForEnd);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    scrolled.current = getScrolled(nativeEvent);
    onScrolled?.(scrolled.current);
    setFirstSeen(getIndex(scrolled.current));
    lookForEnd();
  }

  const mostSeen = Math.floor(width / cellWidth) + 2;
  // Clamps the position in case the list has shrunk.
  const place = Math.min(firstSeen, Math.max(0, data.length - mostSeen + 1));
  const first = Math.max(0, place - 1);
  const end = Math.min(data.length, place + mostSeen + (place > 0 ? 1 : 0));
  return (
    <MouseScroll style={[containedCell, { height: cellHeight }]}>
      <ScrollView
        directionalLockEnabled
        horizontal
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
        onScroll={follow}
        ref={scroller}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        snapToInterval={cellWidth}
      >
        <View style={{ width: length + (hasMore ? LOADER_SPACE : 0), height: cellHeight }}>
          {data.slice(first, end).map((item, position) => {
            const index = first + position;
            return (
              <Cell
                height={cellHeight}
                index={index}
                item={item}
                key={index % (mostSeen + 2)}
                renderItem={renderItem}
                start={inset + index * cellWidth}
                width={cellWidth}
              />
            );
          })}
          {hasMore && end === data.length && !isE2E() && (
            <View style={[styles.loader, { start: length - inset }]}>
              <Loader size={LOADER_SIZE} />
            </View>
          )}
        </View>
      </ScrollView>
    </MouseScroll>
  );
}

/**
 * A horizontal list of fixed-size cards. All positions are known, so it renders immediately without
 * measuring. It mounts the visible cards plus one at each end, and recycles their views. Cards stay
 * in reading order, which keyboards and screen readers rely on.
 */
export function HorizontalCardList<Item>(props: HorizontalCardListProps<Item>) {
  const isFilled = useDeferredValue(true, props.isUrgent ?? false);
  return isFilled ? <CardScroller {...props} /> : <View style={{ height: props.cellHeight }} />;
}

const styles = StyleSheet.create({
  cell: { position: 'absolute', top: 0 },
  loader: { position: 'absolute', top: 0, bottom: 0, width: LOADER_SPACE },
});
