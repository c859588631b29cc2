import type { ReactElement } from 'react';
import { getTimeAccessibilityLabel } from '#/components/accessibility/spokenText';
import { getDateTime, getDuration } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { getLanguageAppropriateCountLabel } from '#/labels/getLanguageAppropriateCountLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { Style } from '#/theme/Style';
import { AudioOnlyBadge } from './badges/AudioOnlyBadge';
import { DurationBadge } from './badges/DurationBadge';
import { LiveBadge } from './badges/LiveBadge';
import { StartDateBadge } from './badges/StartDateBadge';
import { UltraHDBadge } from './badges/UltraHDBadge';
import { UpcomingReleaseBadge } from './badges/UpcomingReleaseBadge';
import { VodCountBadge } from './badges/VodCountBadge';
import type { CardMetadataConfig } from './getCardMetadataConfig';
import { HALF_CARD_ICON_END } from './pieces/CardIcon';
import { isLocked } from './pieces/PadLock';
import type { VideoCardProps } from './VideoCardBase';

/**
 * A badge and its text for the card's accessibility label: the card is announced as one element.
 */
export interface LabelledBadge {
  badge: ReactElement;
  label: string;
}

/** Vertical resolution in pixels. */
const ULTRA_HD = 2160;

const BESIDE_LOCK = { start: HALF_CARD_ICON_END + Style.GUTTER_X_SMALL };
const BESIDE_DOWNLOAD = { start: 42 };

const getDurationLabel = (seconds: number) => getTimeAccessibilityLabel(getDuration(seconds));

function getCount({ vodCount, seasonCount, contentCount }: VideoCardProps) {
  if (vodCount) return { type: 'BASIC', count: vodCount } as const;
  if (seasonCount) return { type: 'SERIES', count: seasonCount } as const;
  return contentCount ? ({ type: 'SEASON', count: contentCount } as const) : undefined;
}

/** Returns the highest-priority status badge for a video. */
export function getStatusBadge(
  card: VideoCardProps,
  { isStackedMetadata, showTopRightBadge }: CardMetadataConfig,
): LabelledBadge | undefined {
  const { live, isPremiere = false, upcomingReleaseTag, startDate, duration } = card;
  const placement = {
    position: showTopRightBadge ? ('top-right' as const) : undefined,
    useAlternativeSecondaryBackground: isStackedMetadata,
  };
  if (live || (isPremiere && card.isPremiereCurrentlyLive)) {
    return { badge: <LiveBadge key="status" {...placement} />, label: getLabel(LABELS.live) };
  }
  if (isPremiere || upcomingReleaseTag) {
    const label = upcomingReleaseTag || uppercase(getLabel(LABELS.premiereBadgeTitle));
    const badge = (
      <UpcomingReleaseBadge
        key="status"
        {...placement}
        premiere={isPremiere}
        upcomingReleaseTag={label}
      />
    );
    return { badge, label };
  }
  const count = getCount(card);
  if (count) {
    return {
      badge: <VodCountBadge key="status" {...placement} {...count} />,
      label: getLanguageAppropriateCountLabel(count.type, count.count),
    };
  }
  if (startDate) {
    return {
      badge: <StartDateBadge key="status" {...placement} startDate={startDate} />,
      label: getDateTime(startDate),
    };
  }
  if (!duration || !showTopRightBadge) return undefined;
  return {
    badge: <DurationBadge key="status" {...placement} duration={duration} />,
    label: getDurationLabel(duration),
  };
}

/** Returns the audio-only or Ultra HD badge, if either applies. */
export function getQualityBadge(
  { accessLevel, half, hasDownloadButton, isAudioOnly, maxHeight = 0 }: VideoCardProps,
  { isStackedMetadata, showTopLeftBadge }: CardMetadataConfig,
): LabelledBadge | undefined {
  const placement = {
    position: showTopLeftBadge ? ('top-left' as const) : undefined,
    useAlternativeSecondaryBackground: isStackedMetadata,
    // On a half-size card the padlock occupies the corner.
    containerStyle:
      showTopLeftBadge &&
      (hasDownloadButton ? BESIDE_DOWNLOAD : half && isLocked(accessLevel) && BESIDE_LOCK),
  };
  if (isAudioOnly) {
    const label = getLabel(LABELS.audioOnlyBadge);
    return { badge: <AudioOnlyBadge key="quality" {...placement} />, label };
  }
  if (maxHeight < ULTRA_HD) return undefined;
  return { badge: <UltraHDBadge key="quality" {...placement} />, label: getLabel(LABELS.ultraHD) };
}

/** Below the artwork, the duration is plain text. */
export function getFooterDuration(
  { duration }: VideoCardProps,
  { isStackedMetadata }: CardMetadataConfig,
): LabelledBadge | undefined {
  if (!duration || !isStackedMetadata) return undefined;
  return {
    badge: <DurationBadge duration={duration} key="duration" secondary={false} />,
    label: getDurationLabel(duration),
  };
}
