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
  StyleSheet,
  View,
} from 'react-native';
import { isE2E } from '#/base/environment';
import { MouseScroll } from '#/platform/mouseScroll';
import { getOffset, getScrolled } from '#/platform/sideScroll/getScrolled';
import { Style } from '#/theme/Style';
import { Loader } from '../Loader';

interface HorizontalCardListProps<Item> {
  data: readonly Item[];
  /** Keep it the same between drawings: a new one draws every card anew. */
  renderItem: (item: Item, index: number) => ReactNode;
  /** Of every cell. */
  cellWidth: number;
  cellHeight: number;
  /** Before the first cell and after the last. */
  inset?: number;
  hasMore?: boolean;
  onEndReached?: () => void;
  /** Somebody waits for the cards; those of other lines come as soon as no frame is late for them. */
  isUrgent?: boolean;
  /** How far the line is scrolled when it comes onto the page, in points. */
  initialScrolled?: number;
  onScrolled?: (distance: number) => void;
}

/** The next page is asked for this far before the end, in points. */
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

/** Scrolling draws the line again and again, but of its cells only those that show another item. */
const Cell = memo(function Cell({ item, index, renderItem, ...place }: CellProps<unknown>) {
  return <View style={[styles.cell, place]}>{renderItem(item, index)}</View>;
}) as <Item>(props: CellProps<Item>) => ReactNode;

/**
 * Cards of one size side by side. As every place is known, a line is drawn at once, without
 * measuring; it holds the cards on the screen and one more at each end, in views that go round.
 * They stand in the order of reading, which is also that of the keyboard and of screen readers.
 */
export function HorizontalCardList<Item>({
  data,
  renderItem,
  cellWidth,
  cellHeight,
  inset = 0,
  hasMore = false,
  onEndReached,
  isUrgent = false,
  initialScrolled = 0,
  onScrolled,
}: HorizontalCardListProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(Style.DEVICE_WIDTH);
  const length = 2 * inset + data.length * cellWidth;
  const getIndex = (distance: number) => Math.max(0, Math.floor((distance - inset) / cellWidth));
  const [firstSeen, setFirstSeen] = useState(() => getIndex(initialScrolled));
  const scrolled = useRef(initialScrolled);
  const isFilled = useDeferredValue(true, isUrgent);
  const askedAt = useRef<number>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins where it was and then moves.
  useLayoutEffect(() => {
    if (!scrolled.current) return;
    const x = getOffset(scrolled.current, length, width);
    scroller.current?.scrollTo({ x, animated: false });
  }, []);

  function lookForEnd() {
    const isNear = length - width - scrolled.current < END_DISTANCE;
    if (!isNear || !hasMore) {
      askedAt.current = undefined;
    } else if (askedAt.current !== data.length) {
      askedAt.current = data.length;
      onEndReached?.();
    }
  }
  // A line that fits into the window is at its end without ever being scrolled.
  useEffect(lookForEnd);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    scrolled.current = getScrolled(nativeEvent);
    onScrolled?.(scrolled.current);
    setFirstSeen(getIndex(scrolled.current));
    lookForEnd();
  }

  const mostSeen = Math.floor(width / cellWidth) + 2;
  // A line that has become shorter is scrolled no further than its end.
  const place = Math.min(firstSeen, Math.max(0, data.length - mostSeen + 1));
  const first = Math.max(0, place - 1);
  const end = Math.min(data.length, place + mostSeen + (place > 0 ? 1 : 0));
  return (
    <MouseScroll style={{ height: cellHeight }}>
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
          {(isFilled ? data.slice(first, end) : []).map((item, position) => {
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

const styles = StyleSheet.create({
  cell: { position: 'absolute', top: 0 },
  loader: { position: 'absolute', top: 0, bottom: 0, width: LOADER_SPACE },
});
