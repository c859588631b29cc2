import { useEffect, useRef } from 'react';

/**
 * The value of the drawing before this one; with a test, the last earlier one that the test accepts.
 * The first drawing gets its own value.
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
