import { memo, type ReactNode, type Ref } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { skippedByTab } from '#/platform/focus';
import { containedBox, LeanButton, LeanView } from '#/platform/leanViews';
import { clipStyle, StickyLeft } from '#/platform/stickyScroll';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import {
  EPG_MIN_CONTENT_OFFSET,
  EPG_PROGRAMME_SPACING,
  EPG_SIDEBAR_SEPARATOR_WIDTH,
} from '../guideSizes';
import { LIVE_INDICATOR_WIDTH, LiveIndicator } from '../LiveIndicator';
import { formatTime } from './formatTime';
import { renderGridText } from './renderGridText';
import { useTimeline } from './TimelineContext';
import type { EPGGridItem } from './types';

interface Box {
  left: number;
  width: number;
  /** The cell is at or near the view's left edge. */
  isSticky: boolean;
  /** How much of the cell is beyond that edge while the view rests. */
  passed: number;
}

interface EPGProgrammeProps extends Box {
  /** The start of the cell, which may be later than the programme's. */
  time: number;
  item: EPGGridItem;
  rowKey: string;
  channelName?: string;
  isLocked: boolean;
  /** Not the current time, so that a tick re-renders only the cells that change. */
  phase: 'ended' | 'running' | 'upcoming';
  showPlayIcon: boolean;
  /** Set only for the cell that is about to take the focus. */
  ref?: Ref<ViewInstance>;
}

const PLAY_ICON_MIN_ROOM = 100;
const PLAY_MARK_ROOM = 16 + Style.GUTTER_X_SMALL;
/** The average width of a character of a time or a rating. */
const CHARACTER_WIDTH = 5.3;
/** A rating's padding and margin. */
const RATING_SPACE = 13;
/** Enough for the longest time span between a rating and the play icon. */
const SPAN_FULL_ROOM = 220;
/** What is left of a cell at the edge shows no text if only a letter or two would fit. */
const TEXT_MIN_WIDTH = 36;
const TEXT_PADDING = EPG_MIN_CONTENT_OFFSET + 6;

/** Swiping follows a row through all its days, so a screen reader needs a way across rows. */
const getActions = weakMapMemoize((_language: string) => [
  { name: 'up', label: getLabel(LABELS.epgPreviousChannel) },
  { name: 'down', label: getLabel(LABELS.epgNextChannel) },
]);

/** Containment clips to the rounded corners, which is slow to composite around a sticky child. */
const getClip = (isSticky: boolean) => (isSticky ? clipStyle : containedBox);

const toFrame = (left: number, width: number) => ({
  left: left + EPG_PROGRAMME_SPACING,
  width: Math.max(width - 2 * EPG_PROGRAMME_SPACING, 1),
});

const getTextWidth = (width: number, passed: number) => {
  const shift = Math.max(passed - EPG_MIN_CONTENT_OFFSET - EPG_PROGRAMME_SPACING, 0);
  return Math.max(width - 2 * EPG_PROGRAMME_SPACING - TEXT_PADDING - shift, 0);
};

/**
 * Keeps a cell's text in view while the cell's start is scrolled out. At rest the text is truncated
 * to the remaining width, because the cell's edge would cut off the beginning of an Arabic title.
 */
function StickyTexts({ left, width, isSticky, passed, children }: Box & { children: ReactNode }) {
  const { link } = useTimeline();
  const textWidth = getTextWidth(width, passed);
  if (textWidth < Math.min(TEXT_MIN_WIDTH, getTextWidth(width, 0))) return null;
  return (
    <StickyLeft
      inset={EPG_SIDEBAR_SEPARATOR_WIDTH}
      isIdle={!isSticky}
      link={link}
      position={left + EPG_SIDEBAR_SEPARATOR_WIDTH + EPG_PROGRAMME_SPACING + EPG_MIN_CONTENT_OFFSET}
      style={styles.anchor}
      travel={width}
    >
      <LeanView frame={{ width: textWidth }} styles={[styles.texts]}>
        {children}
      </LeanView>
    </StickyLeft>
  );
}

/** Only the cells at the view's left edge need more than the texts themselves. */
const renderTexts = (box: Box, texts: ReactNode) =>
  box.isSticky || box.passed > 0 ? <StickyTexts {...box}>{texts}</StickyTexts> : texts;

const getFill = weakMapMemoize((backgroundColor: string) => ({ backgroundColor }));

function PlayMark({ isRunning, color }: { isRunning: boolean; color: string }) {
  const size = isRunning ? 8 : 12;
  return (
    <LeanView styles={[styles.mark, isRunning ? styles.ring : getFill(color)]}>
      <Icon height={size} icon={isRunning ? 'Play' : 'WatchFromBeginning'} width={size} />
    </LeanView>
  );
}

/** A programme's cell. */
export const EPGProgramme = memo(function EPGProgramme({
  item,
  rowKey,
  time,
  left,
  width,
  isSticky,
  passed,
  channelName,
  isLocked,
  phase,
  showPlayIcon,
  ref,
}: EPGProgrammeProps) {
  // Most cells render once, so the compiler's caches would only add to the cost of mounting them.
  'use no memo';
  const { config, moveFocus, onCellFocus, onItemPress } = useTimeline();
  const { colors, fonts } = config.theme;
  const isRunning = phase === 'running';
  const isDimmed = phase === 'ended' && config.isCellDimmingEnabled;
  const startTime = formatTime(config.language, item.start * 1000);
  const span = `${startTime} - ${formatTime(config.language, item.end * 1000)}`;
  const rating = config.showContentRating ? item.rating : undefined;
  const status = [isRunning && getLabel(LABELS.now), isLocked && getLabel(LABELS.contentLocked)];
  const room = getTextWidth(width, passed);
  const ratingWidth = rating ? rating.length * CHARACTER_WIDTH + RATING_SPACE : 0;
  const spareRoom = room - ratingWidth - span.length * CHARACTER_WIDTH;
  // The time matters more: a running programme also shows by its colour.
  const hasPlayMark =
    showPlayIcon &&
    width - passed - EPG_MIN_CONTENT_OFFSET > PLAY_ICON_MIN_ROOM &&
    spareRoom >= PLAY_MARK_ROOM;
  const timesRoom = hasPlayMark ? room - PLAY_MARK_ROOM : room;
  const title = renderGridText({
    fontFamily: fonts.primaryFontName,
    style: styles.title,
    variant: isDimmed && styles.dimmed,
    room: item.live ? room - LIVE_INDICATOR_WIDTH : room,
    children: item.title,
  });
  const times = renderGridText({
    fontFamily: fonts.secondaryFontName,
    style: styles.span,
    variant: isDimmed && styles.dimmed,
    // A rating takes as much room as it needs, so what is left is known only if it is ample.
    room: rating && room < SPAN_FULL_ROOM ? undefined : timesRoom,
    // Half a time would be misread, and the time bar shows where the cell ends.
    children: spareRoom < 0 ? startTime : span,
  });
  const texts = (
    <>
      {item.live ? (
        <LeanView styles={[styles.line]}>
          <LiveIndicator lineHeight={16} />
          {title}
        </LeanView>
      ) : (
        title
      )}
      {rating || hasPlayMark ? (
        <LeanView styles={[styles.line]}>
          {!!rating &&
            renderGridText({
              fontFamily: fonts.secondaryFontName,
              style: styles.rating,
              room,
              children: rating,
            })}
          {times}
          {hasPlayMark && <PlayMark color={colors.primary} isRunning={isRunning} />}
        </LeanView>
      ) : (
        times
      )}
    </>
  );
  return (
    <LeanButton
      {...skippedByTab}
      accessibilityActions={getActions(config.language)}
      frame={toFrame(left, width)}
      label={[item.title, span, channelName, rating, ...status].filter(Boolean).join(', ')}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === 'up' || actionName === 'down') moveFocus(actionName, { rowKey, time });
      }}
      onBlur={() => onCellFocus(undefined)}
      onFocus={() => onCellFocus({ rowKey, time })}
      onPress={() => onItemPress(item)}
      pressedStyle={styles.pressed}
      ref={ref}
      styles={[
        styles.cell,
        getClip(isSticky),
        isRunning && customisation.highlightLiveCards && styles.running,
        isDimmed && styles.ended,
      ]}
      testID={`epgProgramme-${phase}`}
    >
      {renderTexts({ isSticky, left, passed, width }, texts)}
    </LeanButton>
  );
});

/** A stretch in which the channel shows nothing. */
export const EPGOfflineCard = memo(function EPGOfflineCard(box: Box) {
  const fontFamily = useTimeline().config.theme.fonts.primaryFontName;
  return (
    <LeanView
      frame={toFrame(box.left, box.width)}
      styles={[styles.cell, styles.offline, getClip(box.isSticky)]}
    >
      {renderTexts(
        box,
        renderGridText({
          fontFamily,
          style: styles.title,
          variant: styles.dimmed,
          room: getTextWidth(box.width, box.passed),
          children: getLabel(LABELS.noProgrammeAvailable),
        }),
      )}
    </LeanView>
  );
});

const COLUMN = { alignItems: 'flex-start', justifyContent: 'center', gap: 3 } as const;

const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    ...COLUMN,
    paddingLeft: EPG_MIN_CONTENT_OFFSET,
    paddingRight: TEXT_PADDING - EPG_MIN_CONTENT_OFFSET,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
    outlineOffset: -2,
  },
  running: { backgroundColor: 'rgba(255, 255, 255, 0.27)' },
  ended: { backgroundColor: 'rgba(255, 255, 255, 0.05)' },
  offline: { backgroundColor: 'rgba(255, 255, 255, 0.02)' },
  pressed: { opacity: 0.6 },
  // Narrower than its text, so that it sticks until the very end of the cell.
  anchor: { width: 1 },
  texts: COLUMN,
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    maxWidth: '100%',
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALLER + 1,
  },
  span: {
    flexShrink: 1,
    maxWidth: '100%',
    color: 'rgba(255, 255, 255, 0.8)',
    fontSize: Style.FONT_SIZE_SMALLEST,
  },
  dimmed: { color: 'rgba(255, 255, 255, 0.56)' },
  rating: {
    marginRight: 5,
    paddingHorizontal: Style.GUTTER_XX_SMALL,
    borderRadius: 3,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALLEST,
  },
  mark: {
    width: 16,
    height: 16,
    marginLeft: Style.GUTTER_X_SMALL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    opacity: 0.8,
  },
  ring: { borderWidth: StyleSheet.hairlineWidth, borderColor: Style.WHITE_COLOR },
});
