export interface Throttle<Event> {
  /** Handled at once after a quiet interval; the latest one of a busy interval when it ends. */
  push(event: Event): void;
  /** Handles what waits, and begins a new interval. */
  flush(): void;
  cancel(): void;
}

export function createThrottle<Event>(
  handle: (event: Event) => void,
  interval: number,
): Throttle<Event> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: { event: Event } | undefined;

  const deliver = (event: Event) => {
    clearTimeout(timer);
    waiting = undefined;
    timer = setTimeout(() => {
      timer = undefined;
      if (waiting) deliver(waiting.event);
    }, interval);
    handle(event);
  };

  return {
    push(event) {
      if (timer) waiting = { event };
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
