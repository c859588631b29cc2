import { getPlannedRelease, getVodReleaseStatus } from '#/content/releases';
import {
  AccessTypes,
  isContentLive,
  isContentVod,
  ONLINE_PLAYBACK_STATUS,
} from '#/content/vocabulary';
import { DownloadStates } from '#/downloads/types';
import { PlayerDisplayType } from '../config/vocabulary';
import { type SessionVideo, VideoError } from '../video/types';
import type { VideoControllerProps } from './useVideoProps';

export const VideoScreenState = {
  ERROR: 'ERROR',
  LIVE_ENDED: 'LIVE_ENDED',
  LIVE_UPCOMING: 'LIVE_UPCOMING',
  NO_ACCESS: 'NO_ACCESS',
  OFFLINE: 'OFFLINE',
  LOADING: 'LOADING',
  PLAYER: 'PLAYER',
  WIFI_PLAYBACK_ONLY: 'WIFI_PLAYBACK_ONLY',
} as const;
export type VideoScreenState = (typeof VideoScreenState)[keyof typeof VideoScreenState];

type Video = Partial<SessionVideo> | undefined;

/** A live event that isn't on air: upcoming or ended. */
export const isNotOnAir = (video: Video): boolean => isContentLive(video) && video?.live === false;

const hasStarted = (video: Video): boolean => !!video?.startDate && video.startDate < Date.now();

function isUpcomingPremiere(video: Video): boolean {
  if (!video || !isContentVod(video) || video.isPremiereVodCurrentlyLive) return false;
  const { isGeneralPremiere, scheduleAt } = getVodReleaseStatus(video);
  if (isGeneralPremiere) return true;
  const isOut = video.onlinePlayback === ONLINE_PLAYBACK_STATUS.AVAILABLE;
  return !!video.isPremiereVod && !!scheduleAt && (!!video.premiereStartDate || !isOut);
}

/** After its countdown the player loads it by itself, while the record and the session are still old. */
const isPlannedRelease = (video: Video): boolean =>
  video?.onlinePlayback === ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE && !!getPlannedRelease(video);

interface PlayerFacts {
  /** The player joined a video that a cast device was still playing. */
  isCastReconnect?: boolean;
  /** A video on screen needs no details from the session, so a failure to get them is no reason. */
  hasStream?: boolean;
  /** The event has begun, but everybody's requests are spread over a few seconds. */
  isStarting?: boolean;
}

/** Whether to show the player, or why not; the first matching reason wins. */
export function getScreenState(
  props: VideoControllerProps,
  { isCastReconnect, hasStream, isStarting }: PlayerFacts,
): VideoScreenState {
  const { contentByEventId, displayType, eventInfo, isOffline, videoSession } = props;
  // An unfinished download is streamed, so the same rules apply as to any video.
  const isLocal =
    eventInfo.shouldPlayOffline &&
    props.downloadedContent?.downloadState === DownloadStates.DOWNLOADED;
  const video = videoSession?.video;
  if (isCastReconnect) return VideoScreenState.PLAYER;
  if (!isLocal && isOffline) return VideoScreenState.OFFLINE;
  const isActive = displayType !== undefined && displayType !== PlayerDisplayType.CLOSED;
  if (!isActive || (contentByEventId?.isFetching && !hasStream)) return VideoScreenState.LOADING;
  // A premiere's countdown is in the player.
  if (isStarting && !isContentVod(video)) return VideoScreenState.LIVE_UPCOMING;
  if (isNotOnAir(video)) {
    return hasStarted(video) ? VideoScreenState.LIVE_ENDED : VideoScreenState.LIVE_UPCOMING;
  }
  if (isUpcomingPremiere(video) || isLocal) return VideoScreenState.PLAYER;
  if (video?.accessLevel && video.accessLevel !== AccessTypes.GRANTED) {
    return VideoScreenState.NO_ACCESS;
  }
  if (!props.useMobileData && !props.isConnectedToWifi) {
    return VideoScreenState.WIFI_PLAYBACK_ONLY;
  }
  // A `VideoError` may be 0. There is no error while the session is loading, so the player starts.
  const error = videoSession?.error;
  const isPlayable =
    isStarting ||
    error === undefined ||
    (hasStream && error !== VideoError.NO_ACCESS) ||
    isPlannedRelease(video);
  return isPlayable && eventInfo.type !== undefined
    ? VideoScreenState.PLAYER
    : VideoScreenState.ERROR;
}
