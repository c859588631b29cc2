import { StyleSheet, View } from 'react-native';
import { CardProgress } from '#/components/badges/CardProgress';
import { ButtonDownload } from '#/downloads/ButtonDownload';
import { formatInLanguage, MOMENT_FORMATS } from '#/labels/dates/appDates';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { VideoCardBase, type VideoCardProps } from './VideoCardBase';

/** Card props for premieres. */
export interface PremiereTime {
  isPremiere?: boolean;
  isPremiereCurrentlyLive?: boolean;
  upcomingReleaseStartTime?: string | number;
}

export interface VideoCardVodProps
  extends Omit<VideoCardProps, 'description' | 'children' | 'hasDownloadButton'>,
    PremiereTime {
  isDownloadable?: boolean;
}

/** Formats a premiere's start time. Empty once it has started, and for other content. */
export function describePremiere(card: PremiereTime): string {
  const { isPremiere, isPremiereCurrentlyLive, upcomingReleaseStartTime } = card;
  if (!isPremiere || isPremiereCurrentlyLive || !upcomingReleaseStartTime) return '';
  return formatInLanguage(upcomingReleaseStartTime, MOMENT_FORMATS.UPCOMING_RELEASE_START_TIME);
}

/** Card for a VOD, with its watch progress. */
export function VideoCardVod({
  isDownloadable = false,
  upcomingReleaseStartTime,
  ...card
}: VideoCardVodProps) {
  const { duration, id, title, watchProgress } = card;
  const hasDownloadButton =
    isDownloadable && id !== undefined && SupportedFeatures.dynamic.enableThumbnailDownloadIcons;
  const videoCard = (
    <VideoCardBase
      {...card}
      hasDownloadButton={hasDownloadButton}
      description={describePremiere({ ...card, upcomingReleaseStartTime })}
    >
      {!!duration && !!watchProgress && (
        <CardProgress duration={duration} watchProgress={watchProgress} />
      )}
    </VideoCardBase>
  );
  if (!hasDownloadButton) return videoCard;
  return (
    <View>
      {videoCard}
      <ButtonDownload
        containerSize={Style.DOWNLOAD_BUTTON_CONTAINER_SIZE}
        iconSize={Style.DOWNLOAD_BUTTON_ICON_SIZE}
        id={id}
        style={styles.download}
        title={title}
        trackingContext="VIDEO_CARD"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  download: {
    position: 'absolute',
    // Cancels the disc's own margin, so that it lines up with the badges.
    margin: -Style.GUTTER_XX_SMALL,
    top: Style.CARD_GAP + Style.CARD_COMPONENT_CONTENT_PADDING,
    start: Style.CARD_GAP + Style.CARD_COMPONENT_CONTENT_PADDING,
  },
});
