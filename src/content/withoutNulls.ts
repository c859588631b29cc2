/** A cursor is null where nothing follows. */
const CURSOR = 'lastSeen';

/**
 * The web service writes what it doesn't know as null, and leaves it out at other times. From here
 * on both are absent. The answer itself is changed: nobody else holds it yet.
 */
export function withoutNulls<Answer>(answer: Answer): Answer {
  if (typeof answer !== 'object' || answer === null) return answer;
  for (const [name, value] of Object.entries(answer)) {
    const isUnknown = value === null && name !== CURSOR && !Array.isArray(answer);
    if (isUnknown) answer[name as keyof Answer] = undefined as never;
    else withoutNulls(value);
  }
  return answer;
}
