import type { Ref } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { Button } from '#/components/Button';
import { CardProgress } from '#/components/badges/CardProgress';
import { AddToCalendarButton } from '#/components/calendar/AddToCalendarButton';
import { SheetActions } from '#/components/sheets/SheetActions';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { EPGChannelLogo } from '#/guide/EPGChannelLogo';
import { elapsedTime, getTime, getUpcomingDate } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS, type LabelKey } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { CurrentProgrammePlaybackStatus } from '#/realm/vocabulary';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import type { LiveActionSheetData, SheetProgramme } from './liveProgramme';

interface LiveActionSheetEPGItemProps
  extends Pick<LiveActionSheetData, 'title' | 'programmingInfo'> {
  isLive?: boolean;
  /** Creates the press handler for watching live or from the start. */
  onPress(isLive: boolean): () => void;
  focusRef: Ref<ViewInstance>;
}

type ProgrammeState = 'upcoming' | 'onNow' | 'ended';

/** A live programme is on now, regardless of its scheduled times. */
function getState({ startDate, endDate }: SheetProgramme, isLive = false): ProgrammeState {
  if (isLive) return 'onNow';
  if (elapsedTime(endDate) > 0) return 'ended';
  return elapsedTime(startDate) < 0 ? 'upcoming' : 'onNow';
}

function TimeText({ children }: { children: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return <QORText style={[styles.time, { fontFamily }]}>{children}</QORText>;
}

function TimesOnNow({ programme }: { programme: SheetProgramme }) {
  const { startDate, endDate, duration } = programme;
  return (
    <View style={styles.onNow}>
      <View style={styles.times}>
        <TimeText>{getTime(startDate)}</TimeText>
        <TimeText>{getTime(endDate)}</TimeText>
      </View>
      <CardProgress
        containerStyle={styles.progress}
        duration={duration}
        height={5}
        roundEdge
        watchProgress={elapsedTime(startDate)}
        withBadge
      />
    </View>
  );
}

function PlannedTimes({ programme: { startDate, endDate } }: { programme: SheetProgramme }) {
  const span = `${getTime(startDate)} - ${getTime(endDate)}`;
  return (
    <View style={styles.planned}>
      <TimeText>{getUpcomingDate(startDate)}</TimeText>
      <TimeText>{span}</TimeText>
    </View>
  );
}

interface StartButtonProps {
  label: LabelKey;
  isPrimary: boolean;
  onPress(): void;
  ref?: Ref<ViewInstance>;
}

function StartButton({ label, isPrimary, onPress, ref }: StartButtonProps) {
  return (
    <Button
      fullWidth
      onPress={onPress}
      ref={ref}
      style={styles.button}
      text={getLabel(label)}
      type={isPrimary ? ButtonType.PRIMARY : ButtonType.SECONDARY}
    />
  );
}

/** A programme's details and playback options. */
export function LiveActionSheetEPGItem({
  title,
  isLive,
  programmingInfo,
  onPress,
  focusRef,
}: LiveActionSheetEPGItemProps) {
  const realm = useRealm();
  const window = useWindowDimensions();
  const isLow = useIsLowWindow();
  const programme = programmingInfo?.currentProgramme;
  if (!programme) return null;

  const state = getState(programme, isLive);
  const { id, episode = '', description, startDate, endDate } = programme;
  const restartsFirst =
    realm?.settings.currentProgramPlaybackStatus === CurrentProgrammePlaybackStatus.RESTART;
  return (
    <View style={[styles.item, { maxHeight: window.height - Style.GUTTER }]}>
      <EPGChannelLogo logoUrl={programmingInfo.channelLogoUrl} />
      {!!episode && (
        <QORText style={[styles.title, { fontFamily: realm?.theme.fonts.primaryName }]}>
          {episode}
        </QORText>
      )}
      {state === 'onNow' ? (
        <TimesOnNow programme={programme} />
      ) : (
        <PlannedTimes programme={programme} />
      )}
      {!!description && !isLow && (
        <QORText
          numberOfLines={10}
          style={[
            styles.description,
            { fontFamily: realm?.theme.fonts.secondaryName, maxHeight: window.height / 2 },
          ]}
        >
          {description}
        </QORText>
      )}
      {state === 'upcoming' && (
        <AddToCalendarButton
          calendarEvent={{
            eventId: id ?? '',
            startDate,
            endDate,
            description,
            title: [programmingInfo.channelName, episode].filter(Boolean).join(': ') || title,
          }}
          primary
        />
      )}
      {state !== 'upcoming' && (
        <SheetActions>
          {state === 'onNow' && (
            <StartButton
              isPrimary={!restartsFirst}
              label={LABELS.epgProgrammeStartLive}
              onPress={onPress(true)}
              ref={focusRef}
            />
          )}
          <StartButton
            isPrimary={restartsFirst || state === 'ended'}
            label={LABELS.epgProgrammeStartBeginning}
            onPress={onPress(false)}
            ref={state === 'ended' ? focusRef : undefined}
          />
        </SheetActions>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', gap: Style.GUTTER_SMALL, padding: Style.ACTION_SHEET_PADDING },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_BIG, textAlign: 'center' },
  onNow: { alignSelf: 'stretch', gap: Style.GUTTER_SMALL },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  planned: { alignItems: 'center', gap: Style.GUTTER_XX_SMALL },
  time: { color: hexToRGBA(Style.WHITE_COLOR, 0.95), fontSize: Style.FONT_SIZE_SMALL },
  /** Matches the height of the badge that moves along the bar. */
  progress: { position: 'relative', height: 28 },
  description: {
    flexShrink: 1,
    marginBottom: Style.GUTTER_X_SMALL,
    color: hexToRGBA(Style.WHITE_COLOR, 0.7),
    fontSize: Style.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  button: { marginBottom: 0, marginHorizontal: 0 },
});
