import { VideoEvents } from '#/analytics/events';
import { VIDEO_PROGRESS_INTERVAL_SEC } from '../config/vocabulary';

/** Listed in the order they are emitted when several are passed at once. */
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

/** Tracks watch time and progress within one playback; each milestone fires once. */
export class WatchTime {
  private secondsElapsed = 0;
  private position = 0;
  private readonly reached = new Set<string>();

  /** Resets the milestones for a new video; watch time keeps accumulating. */
  startVideo(): void {
    this.reached.clear();
  }

  /**
   * Returns the milestones newly passed at a position. Only continuous playback counts as watch
   * time: after a pause, stall or seek, the step from the last position differs from the progress
   * interval.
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
