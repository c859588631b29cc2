import { memo, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { Icon } from '#/components/images/Icon';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { arrowKeyItemProps } from '#/platform/arrowKeys';
import { focus } from '#/platform/focus';
import { containedBox, LeanButton, LeanView } from '#/platform/leanViews';
import { clipStyle, StickyLeft } from '#/platform/stickyScroll';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import {
  EPG_MIN_CONTENT_OFFSET,
  EPG_PROGRAMME_SPACING,
  EPG_SIDEBAR_SEPARATOR_WIDTH,
} from '../guideSizes';
import { LiveIndicator } from '../LiveIndicator';
import { formatTime } from './formatTime';
import { GridText } from './GridText';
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
  isFocusRequested: boolean;
}

const PLAY_ICON_MIN_ROOM = 100;
/** Enough for the longest time span between a rating and the play icon. */
const SPAN_FULL_ROOM = 220;
/** What is left of a cell at the edge shows no text if only a letter or two would fit. */
const TEXT_MIN_WIDTH = 36;
const TEXT_PADDING = EPG_MIN_CONTENT_OFFSET + 6;

const STICKY_INSET = EPG_SIDEBAR_SEPARATOR_WIDTH - EPG_MIN_CONTENT_OFFSET;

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

/**
 * Keeps a cell's text in view while the cell's start is scrolled out. At rest the text is truncated
 * to the remaining width, because the cell's edge would cut off the beginning of an Arabic title.
 */
function CellText({ left, width, isSticky, passed, children }: Box & { children: ReactNode }) {
  const { link } = useTimeline();
  const shift = Math.max(passed - EPG_MIN_CONTENT_OFFSET - EPG_PROGRAMME_SPACING, 0);
  const textWidth = Math.max(toFrame(left, width).width - TEXT_PADDING - shift, 0);
  if (shift > 0 && textWidth < TEXT_MIN_WIDTH) return null;
  return (
    <StickyLeft
      inset={STICKY_INSET}
      isIdle={!isSticky}
      link={link}
      position={left + EPG_SIDEBAR_SEPARATOR_WIDTH + EPG_PROGRAMME_SPACING}
      style={styles.anchor}
      travel={width}
    >
      <LeanView frame={{ width: textWidth }} styles={[styles.texts]}>
        {children}
      </LeanView>
    </StickyLeft>
  );
}

/** Most lines are a single text, which needs no row around it. */
function Line({ isRow, children }: { isRow?: boolean; children: ReactNode }) {
  return isRow ? <LeanView styles={[styles.line]}>{children}</LeanView> : children;
}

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
  isFocusRequested,
}: EPGProgrammeProps) {
  const { config, focusRequest, moveFocus, onCellFocus, onItemPress } = useTimeline();
  const { colors, fonts } = config.theme;
  const own = useRef<View>(null);
  useEffect(() => {
    if (!isFocusRequested) return;
    focus.moveTo(own.current);
    focusRequest.set(undefined);
  }, [isFocusRequested, focusRequest]);

  const isRunning = phase === 'running';
  const isDimmed = phase === 'ended' && config.isCellDimmingEnabled;
  const span = `${formatTime(config.language, item.start * 1000)} - ${formatTime(config.language, item.end * 1000)}`;
  const rating = config.showContentRating ? item.rating : undefined;
  const hasPlayMark = showPlayIcon && width - passed - EPG_MIN_CONTENT_OFFSET > PLAY_ICON_MIN_ROOM;
  const status = [isRunning && getLabel(LABELS.now), isLocked && getLabel(LABELS.contentLocked)];
  return (
    <LeanButton
      {...arrowKeyItemProps}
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
      ref={own}
      styles={[
        styles.cell,
        getClip(isSticky),
        isRunning && customisation.highlightLiveCards && styles.running,
        isDimmed && styles.ended,
      ]}
      testID={`epgProgramme-${phase}`}
    >
      <CellText isSticky={isSticky} left={left} passed={passed} width={width}>
        <Line isRow={item.live}>
          {item.live && <LiveIndicator lineHeight={16} />}
          <GridText
            fontFamily={fonts.primaryFontName}
            style={styles.title}
            variant={isDimmed && styles.dimmed}
          >
            {item.title}
          </GridText>
        </Line>
        <Line isRow={!!rating || hasPlayMark}>
          {!!rating && (
            <GridText fontFamily={fonts.secondaryFontName} style={styles.rating}>
              {rating}
            </GridText>
          )}
          <GridText
            alwaysFits={width - passed > SPAN_FULL_ROOM}
            fontFamily={fonts.secondaryFontName}
            style={styles.span}
            variant={isDimmed && styles.dimmed}
          >
            {span}
          </GridText>
          {hasPlayMark && <PlayMark color={colors.primary} isRunning={isRunning} />}
        </Line>
      </CellText>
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
      <CellText {...box}>
        <GridText fontFamily={fontFamily} style={styles.title} variant={styles.dimmed}>
          {getLabel(LABELS.noProgrammeAvailable)}
        </GridText>
      </CellText>
    </LeanView>
  );
});

const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'stretch',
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
  texts: {
    flex: 1,
    marginLeft: EPG_MIN_CONTENT_OFFSET,
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 3,
  },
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
