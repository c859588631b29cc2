import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import { buildContentMetadata } from '#/analytics/buildContentMetadata';
import { VideoEvents } from '#/analytics/events';
import { isIos } from '#/base/deviceType';
import { EContentType, isContentLive } from '#/content/vocabulary';
import { OrientationManager } from '#/navigation/OrientationManager';
import { NavigationOrientations } from '#/navigation/orientations';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { VideoView } from '../config/vocabulary';
import type { SessionVideo } from '../video/types';
import type { VideoController } from './VideoController';

type Data = Record<string, unknown>;

/**
 * Where the video is being viewed. AirPlay and SharePlay status comes with the player's position
 * events.
 */
function getViewType(isPipActive: boolean, { isAirplaying, isShareplaying }: Data): string {
  if (isPipActive) return isIos ? VideoView.IOS_PIP : VideoView.ANDROID_PIP;
  if (isShareplaying) return VideoView.SHAREPLAY;
  if (isAirplaying) return VideoView.AIRPLAY;
  return OrientationManager.isPortrait()
    ? NavigationOrientations.PORTRAIT
    : NavigationOrientations.LANDSCAPE;
}

/** The playing video; the session may lag behind it. */
function getPlayedVideo({ playback, video }: VideoController): Partial<SessionVideo> | undefined {
  const played = playback?.played;
  if (!video || !played || played.id === String(video.id)) return video;
  const type = played.isLive ? EContentType.LIVE : EContentType.VOD;
  return { id: played.id, type, title: played.title };
}

function describe(video: Partial<SessionVideo>): Data {
  const programme = video.programmingInfo?.currentProgramme;
  const title = programme?.episode ?? video.title;
  return {
    id: video.id,
    title,
    type: video.type,
    ...buildContentMetadata(video),
    ...(title && { videoTitle: title }),
    ...(isContentLive(video) && video.title && { epgChannelTitle: video.title }),
    ...(programme?.programme && { programTitle: programme.programme }),
    ...(programme?.genre && { genre: programme.genre }),
  };
}

/** Tracks a player analytics event; does nothing without a playback. */
export function trackVideoEvent(screen: VideoController, event: string, data: Data = {}): void {
  const video = getPlayedVideo(screen);
  if (!video) return;
  const { isPipActive, isTrailer = false } = screen.props;
  AnalyticsManager.track(event, {
    ...data,
    isTrailer,
    isDownloaded: screen.isDownloadPlayed,
    viewType: getViewType(isPipActive, data),
    ...describe(video),
  });
  const { id, title, type } = video;
  if (event !== VideoEvents.START || !SupportedFeatures.dynamic.enableBatchdotcom) return;
  if (id && title && type) void BatchdotcomService.trackVideoStart(id, title, type);
}
