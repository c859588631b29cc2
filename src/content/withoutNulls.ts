/** A null cursor means there is no next page, so it is kept. */
const CURSOR = 'lastSeen';

/**
 * The API sometimes sends null for missing values and sometimes omits them; this turns both into
 * undefined. Mutates the response, which nothing else references yet.
 */
export function withoutNulls<Data>(response: Data): Data {
  if (typeof response !== 'object' || response === null) return response;
  if (Array.isArray(response)) {
    for (const element of response) withoutNulls(element);
    return response;
  }
  // Not `Object.entries`, whose pairs dominate the time for an EPG's thousands of programmes.
  for (const name in response) {
    const value = response[name];
    if (typeof value !== 'object') continue;
    if (value !== null) withoutNulls(value);
    else if (name !== CURSOR) response[name] = undefined as never;
  }
  return response;
}
