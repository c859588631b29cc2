import { useSyncExternalStore } from 'react';
import type { Observable } from './Observable';

export function useObservable<Value>(observable: Observable<Value>): Value;
/** Re-renders only when the selected value changes, so `select` must not create objects. */
export function useObservable<Value, Part>(
  observable: Observable<Value>,
  select: (value: Value) => Part,
): Part;
export function useObservable<Value, Part>(
  observable: Observable<Value>,
  select?: (value: Value) => Part,
): Value | Part {
  return useSyncExternalStore(observable.subscribe, () =>
    select ? select(observable.get()) : observable.get(),
  );
}
