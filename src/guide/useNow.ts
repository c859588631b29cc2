import { useEffect, useState } from 'react';
import { ONE_MINUTE } from '#/labels/dates/appDates';
import { appState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';

/** Timers can fire slightly early, and a programme is only live strictly after its start. */
const SLACK = 20;

/** The current time, updated on the minute. With a screen id, only while that screen is shown. */
export function useNow(componentId?: string): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = () => clearTimeout(timer);
    const schedule = () => {
      stop();
      timer = setTimeout(tick, ONE_MINUTE - (Date.now() % ONE_MINUTE) + SLACK);
    };
    function tick() {
      setNow(Date.now());
      schedule();
    }
    schedule();
    const subscriptions = [
      appState.addListener(state => state === 'active' && tick()),
      componentId
        ? navigation.bindComponent(componentId, {
            componentDidAppear: tick,
            componentDidDisappear: stop,
          })
        : undefined,
    ];
    return () => {
      stop();
      for (const subscription of subscriptions) subscription?.remove();
    };
  }, [componentId]);
  return now;
}
