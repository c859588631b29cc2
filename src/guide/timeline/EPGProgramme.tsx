import { memo, type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { weakMapMemoize } from 'reselect';
import { ContentTag } from '#/components/badges/ContentTag';
import { Icon } from '#/components/images/Icon';
import { QORText } from '#/components/QORText';
import { getTime } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useObservable } from '#/lib/useObservable';
import { arrowKeyItemProps } from '#/platform/arrowKeys';
import { device } from '#/platform/device';
import { focus } from '#/platform/focus';
import { clipStyle, StickyLeft } from '#/platform/stickyScroll';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import {
  EPG_MIN_CONTENT_OFFSET,
  EPG_PROGRAMME_SPACING,
  EPG_SIDEBAR_SEPARATOR_WIDTH,
} from '../guideSizes';
import { LiveIndicator } from '../LiveIndicator';
import { toDuration } from './geometry';
import { useTimeline } from './TimelineContext';
import type { EPGGridItem } from './types';

interface Box {
  /** The start of the cell, which may be later than the programme's. */
  time: number;
  left: number;
  width: number;
}

interface EPGProgrammeProps extends Box {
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
const STICKY_MARGIN = toDuration(50);
const TEXT_PADDING = EPG_MIN_CONTENT_OFFSET + 6;

/** Cached, because thousands of programmes share a few hundred times. */
const formatTime = weakMapMemoize((_language: string, seconds: number) => getTime(seconds * 1000));

const toFrame = ({ left, width }: Omit<Box, 'time'>) => ({
  left: left + EPG_PROGRAMME_SPACING,
  width: Math.max(width - 2 * EPG_PROGRAMME_SPACING, 1),
});

/** Keeps a cell's text in view while the cell's start is scrolled out. */
function CellText({ time, left, width, children }: Box & { children: ReactNode }) {
  const { link, viewTime } = useTimeline();
  const isIdle = useObservable(
    viewTime,
    edge =>
      device.isBrowser &&
      (edge < time - STICKY_MARGIN || edge > time + toDuration(width) + STICKY_MARGIN),
  );
  const textWidth = Math.max(toFrame({ left, width }).width - TEXT_PADDING, 0);
  return (
    <StickyLeft
      inset={EPG_SIDEBAR_SEPARATOR_WIDTH - EPG_MIN_CONTENT_OFFSET}
      isIdle={isIdle}
      link={link}
      position={left + EPG_SIDEBAR_SEPARATOR_WIDTH + EPG_PROGRAMME_SPACING}
      style={styles.anchor}
      travel={width}
    >
      <View style={[styles.texts, { width: textWidth }]}>{children}</View>
    </StickyLeft>
  );
}

/** Most lines are a single text, which needs no row around it. */
function Line({ isRow, children }: { isRow?: boolean; children: ReactNode }) {
  return isRow ? <View style={styles.line}>{children}</View> : children;
}

function PlayMark({ isRunning, color }: { isRunning: boolean; color: string }) {
  const size = isRunning ? 8 : 12;
  return (
    <View style={[styles.mark, isRunning ? styles.ring : { backgroundColor: color }]}>
      <Icon height={size} icon={isRunning ? 'Play' : 'WatchFromBeginning'} width={size} />
    </View>
  );
}

/** A programme's cell. */
export const EPGProgramme = memo(function EPGProgramme({
  item,
  rowKey,
  time,
  left,
  width,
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
  const span = `${formatTime(config.language, item.start)} - ${formatTime(config.language, item.end)}`;
  const rating = config.showContentRating ? item.rating : undefined;
  const hasPlayMark = showPlayIcon && width - EPG_MIN_CONTENT_OFFSET > PLAY_ICON_MIN_ROOM;
  const status = [isRunning && getLabel(LABELS.now), isLocked && getLabel(LABELS.contentLocked)];
  return (
    <Pressable
      {...arrowKeyItemProps}
      // Swiping follows a row through all its days, so a screen reader needs a way across rows.
      accessibilityActions={[
        { name: 'up', label: getLabel(LABELS.epgPreviousChannel) },
        { name: 'down', label: getLabel(LABELS.epgNextChannel) },
      ]}
      aria-label={[item.title, span, channelName, rating, ...status].filter(Boolean).join(', ')}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === 'up' || actionName === 'down') moveFocus(actionName, { rowKey, time });
      }}
      onBlur={() => onCellFocus(undefined)}
      onFocus={() => onCellFocus({ rowKey, time })}
      onPress={() => onItemPress(item)}
      ref={own}
      role="button"
      style={({ pressed }) => [
        styles.cell,
        clipStyle,
        isRunning && customisation.highlightLiveCards && styles.running,
        isDimmed && styles.ended,
        pressed && styles.pressed,
        toFrame({ left, width }),
      ]}
      testID={`epgProgramme-${phase}`}
    >
      <CellText time={time} left={left} width={width}>
        <Line isRow={item.live}>
          {item.live && <LiveIndicator lineHeight={16} />}
          <QORText
            numberOfLines={1}
            style={[styles.title, isDimmed && styles.dimmed, { fontFamily: fonts.primaryFontName }]}
          >
            {item.title}
          </QORText>
        </Line>
        <Line isRow={!!rating || hasPlayMark}>
          {!!rating && (
            <ContentTag containerStyle={styles.tag} text={rating} textStyle={styles.tagText} />
          )}
          <QORText
            numberOfLines={1}
            style={[
              styles.span,
              isDimmed && styles.dimmed,
              { fontFamily: fonts.secondaryFontName },
            ]}
          >
            {span}
          </QORText>
          {hasPlayMark && <PlayMark color={colors.primary} isRunning={isRunning} />}
        </Line>
      </CellText>
    </Pressable>
  );
});

/** A stretch in which the channel shows nothing. */
export const EPGOfflineCard = memo(function EPGOfflineCard({ time, left, width }: Box) {
  const fontFamily = useTimeline().config.theme.fonts.primaryFontName;
  return (
    <View style={[styles.cell, styles.offline, clipStyle, toFrame({ left, width })]}>
      <CellText time={time} left={left} width={width}>
        <QORText numberOfLines={1} style={[styles.title, styles.dimmed, { fontFamily }]}>
          {getLabel(LABELS.noProgrammeAvailable)}
        </QORText>
      </CellText>
    </View>
  );
});

const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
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
  tag: { marginEnd: 5, paddingVertical: 0, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  tagText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLEST },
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
