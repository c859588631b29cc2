import { useSyncExternalStore } from 'react';
import type { Observable } from './Observable';

export function useObservable<Value>(observable: Observable<Value>): Value;
/** Draws again only when the chosen part is another one, so `select` must not build new records. */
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
