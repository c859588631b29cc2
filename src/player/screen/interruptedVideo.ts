import { EContentType } from '#/content/vocabulary';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { PlayerDisplayType } from '../config/vocabulary';
import type { VideoController } from './VideoController';

/** Maximum time between the end of an activity and the start of the next. */
const RESTART_MS = 5000;

interface InterruptedVideo {
  request: VideoRequest;
  displayType?: PlayerDisplayType;
  time: number;
}

let interrupted: InterruptedVideo | undefined;

export function forgetInterruptedVideo(): void {
  interrupted = undefined;
}

/** Called when the player is unmounted, perhaps with a video open. */
export function rememberInterruptedVideo({ held, playback, positions, props }: VideoController) {
  const { displayType, request } = props;
  forgetInterruptedVideo();
  // A cast device plays on by itself, and the next player reconnects to it.
  if (!playback || !request || displayType === PlayerDisplayType.CLOSED || held.get().isCasting)
    return;
  playback.positionEvents.flush();
  const { id, isLive } = playback.played;
  const isRequested = id === String(request.id);
  const played = isRequested
    ? request
    : { ...request, id, programmeId: undefined, type: EContentType[isLive ? 'LIVE' : 'VOD'] };
  const resumePosition = positions.get(id) ?? (isRequested ? request.resumePosition : undefined);
  interrupted = { displayType, request: { ...played, resumePosition }, time: Date.now() };
}

/**
 * Reopens the video after Android has started the activity again, as it does for a new display size or
 * a folded phone. Returns how it was shown. If the user closed the activity, it starts without one.
 */
export function continueInterruptedVideo(componentId: string): PlayerDisplayType | undefined {
  const { displayType, request, time = 0 } = interrupted ?? {};
  forgetInterruptedVideo();
  if (!request || Date.now() - time > RESTART_MS) return undefined;
  navigateToVideo(componentId, request);
  return displayType;
}
