import { addIsoDuration } from '#/lib/isoDuration';
import { getNumberOfDaysBetween, hoursBetween, type Moment, msBetween } from './scheduleTimes';
import {
  ComputedReleaseStates,
  ComputedReleaseType,
  isContentVod,
  ONLINE_PLAYBACK_STATUS,
  VideoContentReleaseState,
} from './vocabulary';

/** One release stage of a video, as computed by the backend. */
export interface ComputedRelease {
  type?: ComputedReleaseType;
  computedState?: ComputedReleaseStates;
  scheduledAt?: string;
  state?: VideoContentReleaseState;
  description?: string;
  localisations?: { localisedValues?: Record<string, string> };
}

/** The release fields of a content item. */
export interface ReleasedContent {
  type?: string;
  /** Seconds. */
  duration?: number;
  computedReleases?: ComputedRelease[];
  premiereRelease?: ComputedRelease;
  upcomingReleases?: { computedReleases?: ComputedRelease[] }[];
  onlinePlayback?: string;
}

export interface VodReleaseStatus {
  isCountingDown: boolean;
  isGeneralPremiere: boolean;
  isLive: boolean;
  isPremiereVod: boolean;
  scheduleAt?: number;
  finishAt?: number;
  nowWithThresholdAt?: number;
}

export interface UpcomingReleaseTag {
  /** A label key; empty when there is no upcoming release. */
  label: string;
  payload: { days?: string; hoursLeft?: string; title?: string };
}

/** For this long after it starts, a premiere plays immediately without a prompt. */
export const VOD_LIVE_BEGINNING_THRESHOLD_MS = 30_000;

const ANNOUNCED_TYPES: unknown[] = [
  ComputedReleaseType.GENERAL,
  ComputedReleaseType.AUDIO,
  ComputedReleaseType.SUBTITLE,
];

/** Milliseconds since the epoch; undefined for a missing or invalid time. */
function readTime(time?: Moment): number | undefined {
  if (!time) return undefined;
  return new Date(time).getTime() || undefined;
}

/** The premiere, else the general release. */
export function getPreferredComputedReleaseTag(releases: unknown): ComputedRelease | undefined {
  if (!Array.isArray(releases)) return undefined;
  const firstOf = (type: ComputedReleaseType) =>
    releases.find((release?: ComputedRelease) => release?.type === type);
  return firstOf(ComputedReleaseType.PREMIERE) ?? firstOf(ComputedReleaseType.GENERAL);
}

export const getPremiereOrFallbackComputedRelease = getPreferredComputedReleaseTag;

export function getVodRelease(content: ReleasedContent): ComputedRelease | undefined {
  return content.premiereRelease ?? getPreferredComputedReleaseTag(content.computedReleases);
}

export function getComputedReleaseVideoContentAvailable(state?: string): boolean {
  return (
    state === VideoContentReleaseState.READY_FOR_RELEASE ||
    state === VideoContentReleaseState.RELEASED
  );
}

function getVodScheduledAt(content: ReleasedContent): number | undefined {
  return isContentVod(content) ? readTime(getVodRelease(content)?.scheduledAt) : undefined;
}

export function getContentUpcomingReleaseLabelKey(
  days: number,
  state?: ComputedReleaseStates,
): string {
  const key = `releaseState_${state}`;
  if (state !== ComputedReleaseStates.PLANNED) return key;
  if (days === 0) return `${key}_today`;
  return days === 1 ? `${key}_singular` : key;
}

/** The badge of a card with upcoming releases. */
export function getContentUpcomingReleaseTag(
  releases?: ComputedRelease[] | null,
): UpcomingReleaseTag | undefined {
  if (!releases?.length) return undefined;
  if (releases.some(release => release?.type === ComputedReleaseType.PREMIERE)) {
    return { label: 'premiereBadgeTitle', payload: {} };
  }
  const now = Date.now();
  const next = releases.find(
    release =>
      ANNOUNCED_TYPES.includes(release?.type) &&
      release.scheduledAt &&
      msBetween(now, release.scheduledAt) > 0,
  );
  if (!next?.scheduledAt) return { label: '', payload: {} };
  const days = getNumberOfDaysBetween(now, next.scheduledAt);
  return {
    label: getContentUpcomingReleaseLabelKey(days, next.computedState),
    payload: {
      days: String(days),
      hoursLeft: String(hoursBetween(now, next.scheduledAt)),
      title: next.description,
    },
  };
}

/** The general release that the record announces, even if its time has passed since. */
export function getPlannedRelease(content: ReleasedContent): ComputedRelease | undefined {
  return content.computedReleases?.find(
    release =>
      release?.type === ComputedReleaseType.GENERAL &&
      release.computedState === ComputedReleaseStates.PLANNED &&
      release.scheduledAt,
  );
}

/** A video's current release status, from announcement to the end of its premiere. */
export function getVodReleaseStatus(content?: ReleasedContent | null): VodReleaseStatus {
  const status: VodReleaseStatus = {
    isCountingDown: false,
    isGeneralPremiere: false,
    isLive: false,
    isPremiereVod: false,
  };
  if (!content || !isContentVod(content)) return status;

  const now = Date.now();
  const generalAt = readTime(getPlannedRelease(content)?.scheduledAt);
  if (generalAt && generalAt > now) {
    status.isGeneralPremiere = true;
    status.isCountingDown = true;
    status.scheduleAt = generalAt;
  }

  const release = getVodRelease(content);
  if (release?.type !== ComputedReleaseType.PREMIERE) return status;
  status.isPremiereVod = true;

  const scheduledAt = getVodScheduledAt(content);
  if (!scheduledAt || !getComputedReleaseVideoContentAvailable(release.state)) return status;

  const finishAt = content.duration ? scheduledAt + content.duration * 1000 : undefined;
  const isCountingDown = now < scheduledAt;
  return {
    ...status,
    isCountingDown,
    isLive: !isCountingDown && finishAt !== undefined && now < finishAt,
    scheduleAt: scheduledAt,
    finishAt,
    nowWithThresholdAt: now - VOD_LIVE_BEGINNING_THRESHOLD_MS,
  };
}

export function getVodTimesForRelease(release: ComputedRelease | undefined, duration: number) {
  const timeNow = Date.now();
  const timeAtScheduled = readTime(release?.scheduledAt);
  return {
    timeNow,
    timeAtThreshold: timeNow - VOD_LIVE_BEGINNING_THRESHOLD_MS,
    timeAtScheduled,
    timeAtEnd: timeAtScheduled && timeAtScheduled + duration * 1000,
  };
}

/** Whether a premiere has run long enough to ask the user to join live or start elsewhere. */
export function checkShouldShowVodLiveModal(content?: ReleasedContent | null): boolean {
  const { isLive, scheduleAt, nowWithThresholdAt } = getVodReleaseStatus(content);
  return isLive && !!scheduleAt && !!nowWithThresholdAt && nowWithThresholdAt > scheduleAt;
}

/** When the player's countdown ends: from the stream's countdown, else from the video's release. */
export function getVodReleaseScheduleAt(
  video: ReleasedContent & { countdownDuration?: string },
): number | undefined {
  if (video.countdownDuration) return addIsoDuration(Date.now(), video.countdownDuration);
  if (video.onlinePlayback !== ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE) return undefined;
  return getVodReleaseStatus(video).isCountingDown ? getVodScheduledAt(video) : undefined;
}

/** The release shown on a card: the general one, else the first. */
export function getComputedRelease(content?: ReleasedContent | null): ComputedRelease | null {
  const releases = content?.computedReleases ?? content?.upcomingReleases?.[0]?.computedReleases;
  const general = releases?.find(release => release?.type === ComputedReleaseType.GENERAL);
  return general ?? releases?.[0] ?? null;
}

export function getUpcomingReleaseTagValue<Release extends ComputedRelease | null | undefined>(
  release: Release,
  language: string,
): string | undefined | Release {
  if (!release) return release;
  return release.description || release.localisations?.localisedValues?.[language];
}
