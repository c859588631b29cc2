import { EContentType } from '#/content/vocabulary';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { PlayerDisplayType } from '../config/vocabulary';
import type { VideoController } from './VideoController';

const { CLOSED, MINIPLAYER } = PlayerDisplayType;

/** Maximum time between the end of an activity and the start of the next. */
const RESTART_MS = 5000;

let last: { request: VideoRequest; time: number } | undefined;

export function forgetInterruptedVideo(): void {
  last = undefined;
}

/** Called when the player is unmounted, perhaps with a video open. */
export function rememberInterruptedVideo(screen: VideoController): void {
  const { held, playback, props } = screen;
  const { displayType, embed, request } = props;
  if (embed) return;
  forgetInterruptedVideo();
  // A cast device plays on by itself, and the next player reconnects to it.
  if (!playback || !request || displayType === CLOSED || held.get().isCasting) return;
  const { id, isLive } = playback.played;
  const { adConfig, playlistId, relatedVideoPayload, seasonId, shouldPlayOffline } = request;
  const list = { adConfig, playlistId, relatedVideoPayload, seasonId, shouldPlayOffline };
  const next = { ...list, id, type: EContentType[isLive ? 'LIVE' : 'VOD'] };
  const interrupted = {
    startAt: screen.getReturn(playback),
    isMinimised: displayType === MINIPLAYER,
    isPaused: playback.isPaused,
  };
  const played = id === String(request.id) ? request : next;
  last = { request: { ...played, interrupted }, time: Date.now() };
}

/**
 * Reopens the video after Android has started the activity again, as it does for a new display size or
 * a folded phone. If the user closed the activity, it starts without one.
 */
export function continueInterruptedVideo(componentId: string): void {
  const { request, time = 0 } = last ?? {};
  forgetInterruptedVideo();
  if (request && Date.now() - time < RESTART_MS) navigateToVideo(componentId, request);
}
