import { startTransition, useEffect, useRef, useState } from 'react';
import type { Observable } from '#/lib/Observable';

/**
 * A scroll position in whole steps, for mounting what comes near the view. It changes in a
 * transition, so that React lets frames through while it renders. If the view gets more than a step
 * ahead, the change applies at once, to show no gap.
 */
export function useDeferredStep(position: Observable<number>, size: number): number {
  const [step, setStep] = useState(() => Math.floor(position.get() / size));
  const shown = useRef(step);
  useEffect(() => {
    shown.current = step;
  }, [step]);
  useEffect(() => {
    let requested = shown.current;
    const update = () => {
      const next = Math.floor(position.get() / size);
      if (next === requested) return;
      requested = next;
      if (Math.abs(next - shown.current) > 1) setStep(next);
      else startTransition(() => setStep(next));
    };
    update();
    return position.subscribe(update);
  }, [position, size]);
  return step;
}
