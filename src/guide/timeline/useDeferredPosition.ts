import { useEffect, useState } from 'react';
import { Observable } from '#/lib/Observable';
import { device } from '#/platform/device';

/**
 * A copy of a scroll position that, in a browser, updates after the current frame. Scroll events
 * fire at the start of a frame, so rendering from them would put React's work and the browser's
 * layout and paint in the same one. A move longer than `maxLag` applies at once, to show no gap.
 */
export function useDeferredPosition(position: Observable<number>, maxLag: number) {
  const [deferred] = useState(() => new Observable(position.get()));
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const update = () => {
      clearTimeout(timer);
      timer = undefined;
      deferred.set(position.get());
    };
    const unsubscribe = position.subscribe(() => {
      if (!device.isBrowser || Math.abs(position.get() - deferred.get()) > maxLag) update();
      else if (timer === undefined) timer = setTimeout(update);
    });
    update();
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [position, deferred, maxLag]);
  return deferred;
}
