import { VideoEvents } from '#/analytics/events';
import { AnimatedHeroState } from '#/browse/heroes/AnimatedHeroState';
import { DownloadManager } from '#/downloads/DownloadManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AudioEvents, PROGRESS_RESET_MARGIN } from '../config/vocabulary';
import { getLiveReturn } from '../engine/getLiveStart';
import type { PlaybackPosition } from '../view/events';
import type { VideoController } from './VideoController';

/** Stores the resume position; a nearly finished video restarts from the beginning. */
function rememberPosition(screen: VideoController, event: PlaybackPosition): void {
  const { playback, positions } = screen;
  const { currentDate, currentPosition, seekableDuration } = event;
  if (!playback || !seekableDuration || screen.props.isTrailer) return;
  if (playback.played.isLive) {
    playback.startAt = getLiveReturn(currentDate, seekableDuration - currentPosition);
    return;
  }
  const isOver = seekableDuration - PROGRESS_RESET_MARGIN < currentPosition;
  positions.set(playback.played.id, isOver ? 0 : currentPosition);
}

/** Runs every few seconds during playback. */
export function handlePosition(screen: VideoController, event: PlaybackPosition): void {
  const { props, playback, video } = screen;
  const { currentDate, currentPosition, seekableDuration, viewingContext } = event;
  if (!playback || !props.videoSession) return;
  const { id } = playback.played;
  rememberPosition(screen, event);
  AnimatedHeroState.setProgress(id, currentPosition);
  if (currentDate) screen.programmes.moveTo(currentDate * 1000);
  if (seekableDuration) {
    playback.position = { videoId: id, seconds: currentPosition };
    const milestones = playback.watchTime.count(currentPosition, seekableDuration);
    for (const milestone of milestones) screen.track(milestone);
  }
  if (screen.isDownloadPlayed && screen.held.get().source?.id === id) {
    void DownloadManager.updateWatchProgress(id, currentPosition);
  }
  if (SupportedFeatures.dynamic.enableHeartbeatTracking) {
    const heartbeat = video?.audioOnly ? AudioEvents.HEARTBEAT : VideoEvents.HEARTBEAT;
    screen.track(heartbeat, { ...viewingContext });
  }
}
