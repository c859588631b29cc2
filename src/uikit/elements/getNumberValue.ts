/** The value, where there is one: 0 is one, while NaN and an empty text are none. */
export function getNumberValue<Value, Fallback>(
  value: Value,
  fallback: Fallback,
): NonNullable<Value> | Fallback {
  return value === 0 || value ? (value as NonNullable<Value>) : fallback;
}
