import { useSyncExternalStore } from 'react';
import type { Slice } from './Slice';

export function useSlice<Value>(slice: Slice<Value>): Value;
/** Draws again only when the chosen part is another one, so `choose` must not build new records. */
export function useSlice<Value, Part>(slice: Slice<Value>, choose: (value: Value) => Part): Part;
export function useSlice<Value, Part>(
  slice: Slice<Value>,
  choose?: (value: Value) => Part,
): Value | Part {
  return useSyncExternalStore(slice.follow, () => (choose ? choose(slice.get()) : slice.get()));
}
