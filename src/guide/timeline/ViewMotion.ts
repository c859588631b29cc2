import { Observable } from '#/lib/Observable';
import { toWidth } from './geometry';

const REST_DELAY = 150;
/** Points per millisecond. A fling starts above the first speed and ends below the second. */
const [FLING_START, FLING_END] = [0.8, 0.4];
/** Limits a sample, so that a single jump isn't a fling. */
const MAX_SPEED = 1.5;

/** Coarser forms of the time at the view's left edge, so that most frames render nothing. */
export class ViewMotion {
  /** Undefined during a fling, which is too fast to read a title. */
  readonly readingTime: Observable<number | undefined>;
  /** Undefined while the view moves. */
  readonly restingTime: Observable<number | undefined>;

  constructor(private readonly viewTime: Observable<number>) {
    this.readingTime = new Observable<number | undefined>(viewTime.get());
    this.restingTime = new Observable<number | undefined>(viewTime.get());
  }

  /** Follows the view until the returned function is called. */
  start(): () => void {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let last = { time: this.viewTime.get(), at: 0, speed: 0 };
    const rest = () => {
      last.speed = 0;
      this.readingTime.set(this.viewTime.get());
      this.restingTime.set(this.viewTime.get());
    };
    const unsubscribe = this.viewTime.subscribe(() => {
      const [time, at] = [this.viewTime.get(), Date.now()];
      const sample = toWidth(Math.abs(time - last.time)) / Math.max(at - last.at, 1);
      last = { time, at, speed: (last.speed + Math.min(sample, MAX_SPEED)) / 2 };
      const limit = this.readingTime.get() === undefined ? FLING_END : FLING_START;
      this.readingTime.set(last.speed > limit ? undefined : time);
      this.restingTime.set(undefined);
      clearTimeout(timer);
      timer = setTimeout(rest, REST_DELAY);
    });
    rest();
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }
}
