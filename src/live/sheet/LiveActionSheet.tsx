import { StyleSheet, View } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PlayButtonEvents } from '#/analytics/events';
import type { VideoParams } from '#/components/access/types';
import type { SheetProps } from '#/components/sheets/types';
import { isContentTypeVod } from '#/content/vocabulary';
import { toTimestamp } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { LiveActionSheetEPGItem } from './LiveActionSheetEPGItem';
import { useLiveActionSheetData } from './useLiveActionSheetData';

interface LiveActionSheetProps
  extends Pick<SheetProps, 'componentId' | 'dismiss' | 'focusTargetRef'> {
  videoParams: VideoParams;
}

/** Starts at 1 second, because 0 would let the player choose the position. */
const START_OF_VIDEO = 1;

/**
 * Asks whether to watch live or from the start. A live event's position is a time of day, a premiere's
 * the seconds since its start.
 */
export function LiveActionSheet({
  videoParams,
  componentId,
  dismiss,
  focusTargetRef,
}: LiveActionSheetProps) {
  const theme = useRealm()?.theme;
  const { bottom } = useSafeAreaInsets();
  const data = useLiveActionSheetData(videoParams);

  const play = (resumePosition: number | undefined, event: string) => {
    navigateToVideo(componentId, { ...videoParams, resumePosition });
    AnalyticsManager.track(event);
  };
  const isVideo = isContentTypeVod(videoParams.type);
  const startFrom = (isLive: boolean) => () => {
    const startDate = data?.programmingInfo?.currentProgramme?.startDate;
    const startedAt = startDate === undefined ? undefined : toTimestamp(startDate);
    const getLivePosition = () =>
      isVideo && startedAt !== undefined
        ? Math.max((Date.now() - startedAt) / 1000, START_OF_VIDEO)
        : Date.now();
    dismiss(() => {
      if (isLive) play(getLivePosition(), PlayButtonEvents.PLAY_FROM_LIVE_BUTTON);
      else play(isVideo ? START_OF_VIDEO : startedAt, PlayButtonEvents.PLAY_FROM_BEGINNING_BUTTON);
    });
  };

  return (
    <View
      style={[styles.sheet, { backgroundColor: theme?.colors.background, paddingBottom: bottom }]}
    >
      {data ? (
        <LiveActionSheetEPGItem
          focusRef={focusTargetRef}
          isLive={data.live}
          onPress={startFrom}
          programmingInfo={data.programmingInfo}
          title={data.title}
        />
      ) : (
        <View style={styles.notFound}>
          <QORText style={[styles.notFoundText, { fontFamily: theme?.fonts.primaryName }]}>
            {getLabel(LABELS.noProgrammeAvailable)}
          </QORText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: 150 },
  notFound: { height: 100, alignItems: 'center', justifyContent: 'center' },
  notFoundText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
});
