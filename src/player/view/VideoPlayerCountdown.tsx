import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FightCard } from '#/athletes/fightCard/FightCard';
import { isTablet } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { AddToCalendarButton } from '#/components/calendar/AddToCalendarButton';
import type { ContentItem } from '#/content/types';
import { formatInLanguage, MOMENT_FORMATS } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { Countdown } from './Countdown';

interface VideoPlayerCountdownProps {
  componentId?: string;
  /** The upcoming live event. */
  eventInfo: Partial<ContentItem>;
  /** Refetches the event to check whether it is live. */
  onExpiry?: () => void;
  /** Like `onExpiry`, for a user who presses Play. */
  onPlay?: () => void;
}

function StartDate({ startDate }: { startDate: number }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <QORText style={[styles.date, { fontFamily }]}>
      {formatInLanguage(startDate, MOMENT_FORMATS.VIDEO_PLAYER_COUNTDOWN)}
    </QORText>
  );
}

/** Tablets have space for the event's details too. */
function TabletCountdown(props: VideoPlayerCountdownProps) {
  const { componentId, eventInfo, onExpiry, onPlay } = props;
  const { id, title, description, startDate = 0, endDate, live, subEvents } = eventInfo;
  const [isExpired, setIsExpired] = useState(false);
  const paddingTop = useSafeAreaInsets().top;
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const hasStarted = isExpired || Date.now() > startDate;

  return (
    <View style={styles.sections}>
      <View style={[styles.section, styles.event, { paddingTop }]}>
        <View style={styles.titles}>
          <QORText allowTextTransform style={[styles.title, { fontFamily }]}>
            {title}
          </QORText>
          {hasStarted ? (
            <View style={styles.buttonRow}>
              <Button
                onPressIn={() => {
                  if (id) navigateToVideo(componentId, { ...eventInfo, id });
                  // This video is already open, so navigating alone wouldn't reload it.
                  onPlay?.();
                }}
                testID={TestIDs.PLAY_BUTTON}
                text={getLabel(LABELS.play)}
                type={ButtonType.PRIMARY}
              />
            </View>
          ) : (
            <StartDate startDate={startDate} />
          )}
        </View>
        {!hasStarted && (
          <>
            <Countdown
              onExpiry={() => {
                setIsExpired(true);
                onExpiry?.();
              }}
              startDate={startDate}
            />
            <AddToCalendarButton
              calendarEvent={{ eventId: id ?? '', startDate, endDate, description, title }}
              isLive={live}
              primary
            />
          </>
        )}
      </View>
      {!!subEvents?.length && (
        <View style={[styles.section, styles.bouts, { paddingTop }]}>
          {/* In place: the player is an overlay, which would cover a pushed screen. */}
          <FightCard shouldOpenInNewScreen={false} subEvents={subEvents} />
        </View>
      )}
    </View>
  );
}

/** Shown instead of the video until a live event starts. */
export function VideoPlayerCountdown(props: VideoPlayerCountdownProps) {
  if (isTablet) return <TabletCountdown {...props} />;
  const { eventInfo, onExpiry } = props;
  return (
    <View style={styles.phone}>
      <Countdown
        headerStyle={styles.centredText}
        onExpiry={onExpiry}
        startDate={eventInfo.startDate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  phone: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    // An event's artwork often has a text of its own.
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  centredText: { textAlign: 'center' },
  sections: { flex: 1, width: '100%', flexDirection: 'row' },
  section: { justifyContent: 'center' },
  event: { flex: 3, alignItems: 'flex-start', paddingStart: Style.GUTTER },
  bouts: { flex: 2, marginEnd: Style.GUTTER_SMALL, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  titles: { marginBottom: Style.GUTTER_BIG },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_BIG },
  date: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, letterSpacing: 2 },
  buttonRow: { flexDirection: 'row', marginTop: 30 },
});
