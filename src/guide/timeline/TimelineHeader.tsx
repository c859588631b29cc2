import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { formatInLanguage, MOMENT_FORMATS } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useObservable } from '#/lib/useObservable';
import { useChangeAnnouncement } from '#/platform/announcement/useChangeAnnouncement';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { addDays, getMidnight } from '../calendarDays';
import { EPG_SIDEBAR_LEFT_PADDING, EPG_SIDEBAR_WIDTH, EPG_TIMEBAR_HEIGHT } from '../guideSizes';
import { EPGTimebar } from './EPGTimebar';
import { toDuration } from './geometry';
import { useTimeline } from './TimelineContext';
import type { Period } from './types';
import { NOW_LEAD } from './useTimelineScroll';

interface TimelineHeaderProps {
  period: Period;
  now: number;
  viewWidth: number;
  range: number;
  /** Offers the way back from the past too, not only from the future. */
  returnsFromPast: boolean;
  scrollToTime(time: number): void;
  scrollToNow(): void;
}

const BUTTON_SIZE = 36;
const FADE = { transitionProperty: 'opacity', transitionDuration: 200 } as object;

/** Rounded up by a point, because scroll offsets are whole pixels. */
const getDayInView = (time: number) => getMidnight(time + NOW_LEAD + toDuration(1));

function useDayLabel(now: number): string {
  const day = useObservable(useTimeline().viewTime, getDayInView);
  return day === getMidnight(now)
    ? getLabel(LABELS.epgToday)
    : formatInLanguage(day, MOMENT_FORMATS.EPG_TIME_SELECTOR);
}

function DayStep({
  days,
  period,
  viewWidth,
  scrollToTime,
}: TimelineHeaderProps & { days: 1 | -1 }) {
  const { config, viewTime } = useTimeline();
  const isAtEnd = useObservable(viewTime, time =>
    days < 0 ? time <= period.from + toDuration(1) : time + toDuration(viewWidth) >= period.to,
  );
  return (
    <Touchable
      disabled={isAtEnd}
      hitSlop={Style.hitSlop(6)}
      onPress={() => scrollToTime(addDays(viewTime.get(), days))}
      style={[styles.step, isAtEnd && styles.disabled]}
      testID={
        days < 0 ? TestIDs.EPG_TIME_SELECTOR_LEFT_ARROW : TestIDs.EPG_TIME_SELECTOR_RIGHT_ARROW
      }
    >
      <QORText style={[styles.stepText, { fontFamily: config.theme.fonts.secondaryFontName }]}>
        {getLabel(days < 0 ? LABELS.epgGoBackFullDay : LABELS.epgGoForwardFullDay)}
      </QORText>
    </Touchable>
  );
}

function DaySelector(props: TimelineHeaderProps) {
  const { datePickerHeight, fonts } = useTimeline().config.theme;
  const day = useDayLabel(props.now);
  useChangeAnnouncement(day);
  return (
    <View
      style={[styles.selector, { height: datePickerHeight }]}
      testID={TestIDs.EPG_TIME_SELECTOR}
    >
      <DayStep {...props} days={-1} />
      <QORText
        allowTextTransform
        aria-live="polite"
        numberOfLines={1}
        style={[styles.selectedDay, { fontFamily: fonts.primaryFontName }]}
        testID={TestIDs.EPG_TIME_SELECTOR_TEXT}
      >
        {day}
      </QORText>
      <DayStep {...props} days={1} />
    </View>
  );
}

/** Names the day in view in a grid that has no day selector. */
function DayCaption({ now }: { now: number }) {
  const fontFamily = useTimeline().config.theme.fonts.primaryFontName;
  return (
    <QORText
      allowTextTransform
      style={[styles.caption, { fontFamily }]}
      testID={TestIDs.EPG_TIME_SELECTOR_TEXT}
    >
      {useDayLabel(now)}
    </QORText>
  );
}

function BackToNowButton({ now, viewWidth, returnsFromPast, scrollToNow }: TimelineHeaderProps) {
  const { config, viewTime } = useTimeline();
  const distance = toDuration(viewWidth + EPG_SIDEBAR_WIDTH);
  const isInPast = useObservable(viewTime, time => time < now - distance);
  const isInFuture = useObservable(viewTime, time => time > now + 2 * distance);
  const isShown = isInFuture || (isInPast && returnsFromPast);
  return (
    <Animated.View aria-hidden={!isShown} style={[FADE, !isShown && styles.hidden]}>
      <Touchable
        aria-label={getLabel(LABELS.epgNow)}
        disabled={!isShown}
        hitSlop={{ top: 5, bottom: 5, left: 15, right: 15 }}
        onPress={scrollToNow}
        style={[styles.backToNow, isInPast && styles.mirrored]}
        testID="epgBackToNow"
      >
        <Icon fill={config.theme.colors.background} height={20} icon="FastRewind" width={20} />
      </Touchable>
    </Animated.View>
  );
}

/** The day selector, the back-to-now button and the time bar. */
export function TimelineHeader(props: TimelineHeaderProps) {
  const { config } = useTimeline();
  const hasSelector = config.theme.datePickerHeight > 0;
  const { period, now, viewWidth, range } = props;
  return (
    <>
      {hasSelector && <DaySelector {...props} />}
      <View style={styles.bar}>
        <View style={styles.corner}>{config.showBackToNow && <BackToNowButton {...props} />}</View>
        <EPGTimebar now={now} period={period} range={range} viewWidth={viewWidth} />
        {!hasSelector && <DayCaption now={now} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: EPG_TIMEBAR_HEIGHT },
  corner: {
    width: EPG_SIDEBAR_WIDTH,
    paddingLeft: EPG_SIDEBAR_LEFT_PADDING,
    alignItems: 'center',
    justifyContent: 'center',
  },
  backToNow: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
  mirrored: { transform: [{ scaleX: -1 }] },
  hidden: { opacity: 0 },
  caption: {
    position: 'absolute',
    top: 0,
    left: EPG_SIDEBAR_WIDTH + Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALLER,
    lineHeight: 16,
  },
  selector: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: Style.CONTENT_PADDING,
  },
  selectedDay: {
    flex: 1,
    maxWidth: 220,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 32,
    textAlign: 'center',
  },
  step: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: Style.GUTTER_SMALL,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  stepText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  disabled: { opacity: 0.35 },
});
