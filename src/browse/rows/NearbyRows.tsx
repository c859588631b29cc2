import { memo, type ReactElement, type ReactNode, use, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { PageScrollContext } from '#/components/lists/PageScroll';
import { useDeferredStep } from '#/guide/timeline/useDeferredStep';

interface RowProps {
  id: string;
  heights: Map<string, number>;
  onFocus: (id: string) => void;
  children: ReactElement;
}

interface NearbyRowsProps {
  /** Rows, each with its own key. */
  children?: readonly ReactElement[];
  /** Where the parent starts in the page. */
  top: number;
}

const NO_ROWS: readonly ReactElement[] = [];
/** Screens mounted above and below the window. Phones scroll without waiting for JavaScript. */
const MARGIN = 3;
/** Points between two changes of the mounted rows. */
const STEP = 400;

const Row = memo(function Row({ id, heights, onFocus, children }: RowProps) {
  return (
    <View
      onFocus={() => onFocus(id)}
      onLayout={({ nativeEvent: { layout } }) => {
        // A page that isn't displayed has no heights.
        if (layout.height > 0) heights.set(id, layout.height);
      }}
    >
      {children}
    </View>
  );
});

/**
 * The rows of a long page, which must provide `PageScrollContext`. Once measured, those far from the
 * window are replaced by empty space.
 */
export function NearbyRows({ children = NO_ROWS, top }: NearbyRowsProps) {
  const { page } = use(PageScrollContext);
  const { height, width } = useWindowDimensions();
  // A video in full screen turns the window, which would unmount rows that are needed again after it.
  const screen = Math.max(height, width);
  const offset = useDeferredStep(page.offset, STEP) * STEP;
  const [heights] = useState(() => new Map<string, number>());
  const [start, setStart] = useState(0);
  const [focused, setFocused] = useState<string>();
  const focusedIndex = focused ? children.findIndex(({ key }) => key === focused) : -1;

  const mounted: ReactNode[] = [];
  let rowTop = top + start;
  let space = 0;
  for (const [index, row] of children.entries()) {
    const id = String(row.key);
    const rowHeight = heights.get(id) ?? 0;
    const isNear =
      rowTop + rowHeight > offset - MARGIN * screen &&
      rowTop < offset + STEP + (1 + MARGIN) * screen;
    // A row takes the focus with it, and Tab continues with the next one.
    const hasFocus = focusedIndex >= 0 && Math.abs(index - focusedIndex) <= 1;
    rowTop += rowHeight;
    if (rowHeight && !isNear && !hasFocus) {
      space += rowHeight;
      continue;
    }
    if (space) mounted.push(<View key={`above ${id}`} style={{ height: space }} />);
    space = 0;
    mounted.push(
      <Row heights={heights} id={id} key={id} onFocus={setFocused}>
        {row}
      </Row>,
    );
  }
  return (
    <View onLayout={({ nativeEvent: { layout } }) => setStart(layout.y)}>
      {mounted}
      {space > 0 && <View style={{ height: space }} />}
    </View>
  );
}
