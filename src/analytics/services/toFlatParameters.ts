import type { AnalyticsData } from '../types';

/** For SDKs that accept only strings and numbers. Omits empty values and serializes the others. */
export function toFlatParameters(data: AnalyticsData = {}): Record<string, string | number> {
  const parameters: Record<string, string | number> = {};
  for (const [key, value] of Object.entries(data)) {
    if (typeof value === 'string' || typeof value === 'number') parameters[key] = value;
    else if (value !== undefined && value !== null) parameters[key] = JSON.stringify(value);
  }
  return parameters;
}
