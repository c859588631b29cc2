export interface Throttle<Event> {
  /**
   * Handles the event immediately when idle; otherwise handles the latest one at the end of the
   * interval.
   */
  push(event: Event): void;
  /** Handles the pending event and starts a new interval. */
  flush(): void;
  cancel(): void;
}

export function createThrottle<Event>(
  handle: (event: Event) => void,
  interval: number,
): Throttle<Event> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: { event: Event } | undefined;
  /** Android suspends timers in the background, where a video may play on. */
  let idleAt = 0;

  const deliver = (event: Event) => {
    clearTimeout(timer);
    waiting = undefined;
    idleAt = Date.now() + interval;
    timer = setTimeout(() => {
      timer = undefined;
      if (waiting) deliver(waiting.event);
    }, interval);
    handle(event);
  };

  return {
    push(event) {
      if (timer && Date.now() < idleAt) waiting = { event };
      else deliver(event);
    },
    flush() {
      if (waiting) deliver(waiting.event);
    },
    cancel() {
      clearTimeout(timer);
      timer = undefined;
      waiting = undefined;
    },
  };
}
