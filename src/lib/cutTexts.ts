/** Longer than any real article, and short enough to lay out without freezing the screen. */
export const MAX_TEXT_LENGTH = 100_000;

/** Shortens the extreme texts of a parsed JSON response, in place: laying one out takes seconds. */
export function cutTexts<Value>(value: Value): Value {
  if (typeof value === 'string') return value.slice(0, MAX_TEXT_LENGTH) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const members = value as Record<string, unknown>;
  for (const key in members) {
    const member = members[key];
    if (typeof member === 'object') cutTexts(member);
    else if (typeof member === 'string' && member.length > MAX_TEXT_LENGTH) {
      members[key] = cutTexts(member);
    }
  }
  return value;
}
