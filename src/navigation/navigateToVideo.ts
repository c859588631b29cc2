import { dispatch, store } from '#/base/store';
import type { ContentId } from '#/content/types';
import { VideoActions } from '#/player/video/actions';
import { VideoSelectors } from '#/player/video/selectors';
import type { CurrentVideo } from '#/player/video/types';
import { NavigationState } from './NavigationState';

/** What the caller knows about the video to open. */
export type VideoRequest = { id: ContentId } & Partial<
  Omit<CurrentVideo, 'id' | 'sessionId' | 'time' | 'seekPosition'>
>;

/** Reopening the video that is playing keeps its session. */
function getSessionId(id: number, programmeId?: ContentId): number {
  const state = store.getState();
  const { currentVideoSessionId } = NavigationState;
  const session = VideoSelectors.getVideoSession(state, currentVideoSessionId);
  const { currentVideo } = VideoSelectors.getVideoState(state);
  const isSame = Number(session?.video.id) === id && currentVideo?.programmeId === programmeId;
  return isSame ? currentVideoSessionId : NavigationState.generateSessionId();
}

/** Sets the current video, which the player host then shows above the open screen. */
export function navigateToVideo(_componentId: string | undefined, request: VideoRequest): void {
  // Downloads belong to the account; what may be streamed depends on the profile.
  if (NavigationState.getShouldShowUserProfileSelect() && !request.shouldPlayOffline) return;
  const id = Number(request.id);
  dispatch(
    VideoActions.setCurrentVideo({
      adConfig: request.adConfig,
      contentContext: request.contentContext,
      id,
      interrupted: request.interrupted,
      isTrailer: request.isTrailer,
      isWatchFromStartMarkerEnabled: request.isWatchFromStartMarkerEnabled,
      matchId: request.matchId,
      playlistId: request.playlistId,
      relatedVideoPayload: request.relatedVideoPayload,
      programmeId: request.programmeId,
      resumePosition: request.resumePosition,
      seasonId: request.seasonId,
      selectedDownloadGroup: request.selectedDownloadGroup,
      sessionId: getSessionId(id, request.programmeId),
      shouldPlayOffline: request.shouldPlayOffline,
      stats: request.stats,
      time: Date.now(),
      type: request.type ?? '',
      watchlistId: request.watchlistId,
      watchlistOwnerId: request.watchlistOwnerId,
      watchProgress: request.watchProgress,
    }),
  );
}
