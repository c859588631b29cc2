import { sanitizeObject } from './sanitizeObject';

/** A payload as a report's extra data. An error's own texts aren't among its listed fields. */
export function mapErrorProperties(payload: unknown): Record<string, unknown> | undefined {
  if (payload === undefined || payload === null) return undefined;
  if (typeof payload !== 'object') return { message: String(payload) };
  const { message, code, stack, type } = payload as Record<string, unknown>;
  return { ...sanitizeObject({ message, code, stack, type }), ...payload };
}
