import { VideoEvents } from '#/analytics/events';
import { VIDEO_PROGRESS_INTERVAL_SEC } from '../config/vocabulary';

/** In the order in which those that are passed at once are told. */
const WATCH_TIME_MILESTONES = [
  [1800, VideoEvents.WATCHTIME_1800],
  [900, VideoEvents.WATCHTIME_900],
  [300, VideoEvents.WATCHTIME_300],
  [15, VideoEvents.WATCHTIME_15],
] as const;
const PERCENT_MILESTONES = [
  [75, VideoEvents.PROGRESS_75],
  [50, VideoEvents.PROGRESS_50],
  [25, VideoEvents.PROGRESS_25],
] as const;

/** How long the viewer has watched in one playback, and how far; each milestone counts once. */
export class WatchTime {
  private secondsElapsed = 0;
  private position = 0;
  private readonly reached = new Set<string>();

  /** A video begins: its milestones are still ahead, the time watched goes on. */
  startVideo(): void {
    this.reached.clear();
  }

  /**
   * Gives the milestones that a position passes. Only steady playback counts as watch time: after a
   * pause, a stall or a seek the step from the last position has another length.
   */
  count(position: number, duration: number): string[] {
    const step = Math.round(position - this.position);
    this.position = position;
    if (step === VIDEO_PROGRESS_INTERVAL_SEC) this.secondsElapsed += step;
    const percent = Math.floor((position / duration) * 100);
    return [
      ...this.pass(this.secondsElapsed, WATCH_TIME_MILESTONES),
      ...this.pass(percent, PERCENT_MILESTONES),
    ];
  }

  private pass(value: number, milestones: readonly (readonly [number, string])[]): string[] {
    const passed = milestones.flatMap(([threshold, event]) =>
      value > threshold && !this.reached.has(event) ? [event] : [],
    );
    for (const event of passed) this.reached.add(event);
    return passed;
  }
}
