import {
  Fragment,
  type Ref,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageScrollContext } from '#/components/lists/PageScroll';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { useStableCallback } from '#/lib/useStableCallback';
import { getArrowKeyGroupProps } from '#/platform/arrowKeys';
import type { Direction } from '#/platform/arrowKeys/types';
import { skippedByTab } from '#/platform/focus';
import { MouseScroll } from '#/platform/mouseScroll';
import { StickyTop, useScrollLink } from '#/platform/stickyScroll';
import { LeftToRight } from '#/platform/textDirection/LeftToRight';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import {
  EPG_CATEGORY_SEPARATOR,
  EPG_SIDEBAR_LEFT_PADDING,
  EPG_SIDEBAR_SEPARATOR_WIDTH,
  EPG_SIDEBAR_WIDTH,
  EPG_TIMEBAR_HEIGHT,
} from '../guideSizes';
import { EPGSidebarTile } from './EPGSidebarTile';
import { findNeighbour, findProgrammeAt, type Neighbour } from './findNeighbour';
import { buildCells, findFirst, layOutRows, type Row, toDuration, toWidth } from './geometry';
import { RowsInView } from './RowsInView';
import { type CellPosition, TimelineContext } from './TimelineContext';
import { TimelineHeader } from './TimelineHeader';
import { TimelineRow } from './TimelineRow';
import type { EPGGridCategory, EPGGridConfig, EPGGridItem, EPGGridSection, Period } from './types';
import { usePagePosition } from './usePagePosition';
import { NOW_LEAD, useTimelineScroll } from './useTimelineScroll';
import { ViewMotion } from './ViewMotion';

export interface TimelineRef {
  scrollToNow(): void;
}

interface TimelineProps {
  sections: readonly EPGGridSection[];
  categories?: readonly EPGGridCategory[];
  config: EPGGridConfig;
  /** The span shown, in milliseconds. */
  from: number;
  to: number;
  /** The spans whose programmes are known, so that time without any is shown as offline. */
  loaded?: readonly Period[];
  now: number;
  rowMargin?: number;
  /** Also offers the back-to-now button to a user who has scrolled into the past. */
  returnsFromPast?: boolean;
  onItemPress(item: EPGGridItem): void;
  onChannelPress?: (section: EPGGridSection) => void;
  onChannelLongPress?: (section: EPGGridSection) => void;
  /** Called with the span in view: on mount, on every scroll event and on the minute. */
  onViewChange(view: Period): void;
  ref?: Ref<TimelineRef>;
}

const NO_CATEGORIES: EPGGridCategory[] = [];
const PADDING = EPG_SIDEBAR_SEPARATOR_WIDTH + Style.CONTENT_PADDING;

/**
 * A grid of channels and programmes, virtualised in both directions. It scrolls horizontally itself
 * and vertically with its page, which must provide `PageScrollContext`. Time always runs left to
 * right.
 */
export function Timeline({
  sections,
  categories = NO_CATEGORIES,
  config,
  from,
  to,
  loaded,
  now,
  rowMargin = 0,
  returnsFromPast = false,
  onItemPress,
  onChannelPress,
  onChannelLongPress,
  onViewChange,
  ref,
}: TimelineProps) {
  const { page, isBehindTopBar } = use(PageScrollContext);
  const window = useWindowDimensions();
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const viewWidth = (measuredWidth ?? window.width) - EPG_SIDEBAR_WIDTH;
  const period = useMemo(() => ({ from, to }), [from, to]);
  const width = toWidth(to - from);
  const range = Math.max(0, width + PADDING - viewWidth);
  const { rows, height } = useMemo(
    () => layOutRows(sections, categories, rowMargin),
    [sections, categories, rowMargin],
  );

  const { scrollView, viewTime, initialOffset, jumpTo, scrollToTime, scrollToNow, onScroll } =
    useTimelineScroll(from, now, range);
  const [motion] = useState(() => new ViewMotion(viewTime));
  useEffect(() => motion.start(), [motion]);
  const link = useScrollLink(scrollView, initialOffset.x);
  const pageLink = useScrollLink(page.scrollView, page.offset.get());
  useImperativeHandle(ref, () => ({ scrollToNow }));

  const { ref: root, top, measure } = usePagePosition();
  const { colors, datePickerHeight, fonts } = config.theme;
  const inset = isBehindTopBar ? config.stickyTimeBarOffset : 0;
  const headerHeight = EPG_TIMEBAR_HEIGHT + datePickerHeight;
  const rowsTop = top + headerHeight;
  const isStuck = useObservable(page.offset, offset => offset + inset > top);

  const reportView = useEffectEvent(() =>
    onViewChange({ from: viewTime.get(), to: viewTime.get() + toDuration(viewWidth) }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: also reports when the clock moves.
  useEffect(() => {
    reportView();
    return viewTime.subscribe(() => reportView());
  }, [viewTime, now]);

  const [focusRequest] = useState(() => new Observable<CellPosition | undefined>(undefined));
  const focused = useRef<CellPosition>(undefined);
  const onCellFocus = useStableCallback((position: CellPosition | undefined) => {
    focused.current = position;
  });
  const reveal = ({ row, cell }: Neighbour, isSideways: boolean) => {
    const start = viewTime.get();
    const lastReadable = start + toDuration(viewWidth - 140);
    const isHidden = cell.from > lastReadable || (isSideways ? cell.from : cell.to) < start;
    if (isHidden) jumpTo(cell.from);
    const offset = page.offset.get();
    const highest = top + row.top - inset - EPG_CATEGORY_SEPARATOR;
    // The page ends above the bottom of the window, by a tab bar at most.
    const lowest = highest - window.height / 2;
    const y = Math.max(0, Math.min(Math.max(offset, lowest), highest));
    if (y === offset) return;
    page.offset.set(y);
    page.scrollView.current?.scrollTo({ y, animated: false });
  };
  const moveFocus = useStableCallback((direction: Direction, origin?: CellPosition) => {
    const current = origin ?? focused.current;
    const getCells = (row: Row) => buildCells(row.section.items, period).filter(({ item }) => item);
    // The scroll offset is rounded, so near a programme's end it may already point at the next.
    const inView = viewTime.get() + NOW_LEAD;
    const viewStart = Math.abs(inView - now) <= NOW_LEAD ? now : inView;
    const firstInView = findFirst(rows, row => top + row.top >= page.offset.get() + inset);
    const next = current
      ? findNeighbour(rows, getCells, current, direction, Math.max(current.time, viewStart))
      : findProgrammeAt(rows.slice(firstInView), getCells, viewStart);
    if (!next) return;
    reveal(next, current !== undefined && (direction === 'left' || direction === 'right'));
    focusRequest.set({ rowKey: next.row.key, time: next.cell.from });
  });

  const pressItem = useStableCallback(onItemPress);
  const pressChannel = useStableCallback(onChannelPress);
  const longPressChannel = useStableCallback(onChannelLongPress);
  const context = useMemo(
    () => ({
      config,
      link,
      viewTime,
      motion,
      focusRequest,
      onCellFocus,
      moveFocus,
      onItemPress: pressItem,
    }),
    [config, link, viewTime, motion, focusRequest, onCellFocus, moveFocus, pressItem],
  );

  const backgroundColor = colors.background;
  const fade = `linear-gradient(to right, ${backgroundColor}, ${hexToRGBA(backgroundColor, 0)})`;
  const renderCells = (row: Row) => (
    <TimelineRow
      key={row.key}
      loaded={loaded}
      now={now}
      period={period}
      rowKey={row.key}
      section={row.section}
      top={row.top}
      viewWidth={viewWidth}
    />
  );
  const renderChannel = ({ key, section, top: rowTop, category }: Row) => (
    <Fragment key={key}>
      {category && (
        <QORText
          allowTextTransform
          numberOfLines={1}
          role="heading"
          style={[
            styles.category,
            { top: rowTop - 30, fontFamily: fonts.primaryFontName, backgroundColor },
          ]}
        >
          {category.title || getLabel(LABELS.favourites)}
        </QORText>
      )}
      <EPGSidebarTile
        onLongPress={onChannelLongPress && longPressChannel}
        onPress={onChannelPress && pressChannel}
        section={section}
        top={rowTop}
      />
    </Fragment>
  );
  return (
    <TimelineContext value={context}>
      <View
        onLayout={({ nativeEvent: { layout } }) => {
          if (layout.width > 0) setMeasuredWidth(layout.width);
          measure();
        }}
        ref={root}
        testID="epgGrid"
      >
        <LeftToRight>
          <StickyTop
            inset={inset}
            link={pageLink}
            position={top}
            style={[styles.header, { backgroundColor }]}
            travel={height}
          >
            {isStuck && <View style={[styles.cover, { height: inset, backgroundColor }]} />}
            <TimelineHeader
              now={now}
              period={period}
              range={range}
              returnsFromPast={returnsFromPast}
              scrollToNow={scrollToNow}
              scrollToTime={scrollToTime}
              viewWidth={viewWidth}
            />
          </StickyTop>
          <View style={{ height }}>
            <View
              {...getArrowKeyGroupProps(getLabel(LABELS.programmeGuideTab), moveFocus)}
              style={styles.programmes}
            >
              <MouseScroll>
                <ScrollView
                  contentContainerStyle={styles.scrollContent}
                  contentOffset={initialOffset}
                  horizontal
                  nestedScrollEnabled
                  onScroll={onScroll}
                  ref={scrollView}
                  scrollEventThrottle={1}
                  showsHorizontalScrollIndicator={false}
                  {...skippedByTab}
                  testID="epgTimeline"
                >
                  <View style={{ width, height }}>
                    <RowsInView
                      pageOffset={page.offset}
                      renderRow={renderCells}
                      rows={rows}
                      top={rowsTop}
                    />
                    <View
                      style={[
                        styles.nowLine,
                        { left: toWidth(now - from), backgroundColor: colors.liveNow },
                      ]}
                      testID="epgNowLine"
                    />
                  </View>
                </ScrollView>
              </MouseScroll>
            </View>
            <View style={[styles.fade, { backgroundImage: fade }]} />
            <RowsInView
              pageOffset={page.offset}
              renderRow={renderChannel}
              rows={rows}
              top={rowsTop}
            />
          </View>
        </LeftToRight>
      </View>
    </TimelineContext>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  // Hides the rows that pass between the stuck header and the top of the screen.
  cover: { position: 'absolute', left: 0, right: 0, bottom: '100%' },
  programmes: { marginLeft: EPG_SIDEBAR_WIDTH, outlineOffset: -2 },
  scrollContent: { paddingLeft: EPG_SIDEBAR_SEPARATOR_WIDTH, paddingRight: Style.CONTENT_PADDING },
  nowLine: { position: 'absolute', top: 0, bottom: 0, width: 1, pointerEvents: 'none' },
  fade: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: EPG_SIDEBAR_WIDTH,
    width: EPG_SIDEBAR_SEPARATOR_WIDTH,
    pointerEvents: 'none',
  },
  category: {
    position: 'absolute',
    left: EPG_SIDEBAR_LEFT_PADDING,
    maxWidth: '80%',
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    lineHeight: 24,
    pointerEvents: 'none',
  },
});
