/** A null cursor means there is no next page, so it is kept. */
const CURSOR = 'lastSeen';

/**
 * The API sometimes sends null for missing values and sometimes omits them; this turns both into
 * undefined. Mutates the response, which nothing else references yet.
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
