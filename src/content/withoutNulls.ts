/** A null cursor means there is no next page, so it is kept. */
const CURSOR = 'lastSeen';

/**
 * The API sometimes sends null for missing values and sometimes omits them; this turns both into
 * undefined. Mutates the response, which nothing else references yet.
 */
export function withoutNulls<Data>(response: Data): Data {
  if (typeof response !== 'object' || response === null) return response;
  for (const [name, value] of Object.entries(response)) {
    const isUnknown = value === null && name !== CURSOR && !Array.isArray(response);
    if (isUnknown) response[name as keyof Data] = undefined as never;
    else withoutNulls(value);
  }
  return response;
}
