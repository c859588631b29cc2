/** The value or the fallback: 0 counts as a value, NaN and an empty string don't. */
export function getNumberValue<Value, Fallback>(
  value: Value,
  fallback: Fallback,
): NonNullable<Value> | Fallback {
  return value === 0 || value ? (value as NonNullable<Value>) : fallback;
}
