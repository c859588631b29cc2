import { useEffect, useRef } from 'react';

/**
 * The value from the previous render or, with a predicate, the last earlier value it accepted. The
 * first render gets the current value.
 */
export function usePreviousValue<Value>(value: Value, accepts?: (value: Value) => boolean): Value {
  'use no memo';
  const memory = useRef(value);
  const previous = memory.current;
  useEffect(() => {
    if (!accepts || accepts(value)) memory.current = value;
  });
  return previous;
}
