import { sanitizeObject } from './sanitizeObject';

/**
 * Converts a payload to a report's extra data. An Error's fields aren't enumerable, so they are
 * copied explicitly.
 */
export function mapErrorProperties(payload: unknown): Record<string, unknown> | undefined {
  if (payload === undefined || payload === null) return undefined;
  if (typeof payload !== 'object') return { message: String(payload) };
  const { message, code, stack, type } = payload as Record<string, unknown>;
  return { ...sanitizeObject({ message, code, stack, type }), ...payload };
}
