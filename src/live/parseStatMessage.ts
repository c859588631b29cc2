import { isRecord } from '#/lib/isRecord';
import type { MessageEvent } from './LiveClient';

/** Statistics arrive as JSON strings of the form `{ message }`. Returns the inner message. */
export function parseStatMessage({ message }: MessageEvent): Record<string, unknown> | undefined {
  if (typeof message !== 'string') return undefined;
  try {
    const inner: unknown = JSON.parse(message)?.message;
    return isRecord(inner) ? inner : undefined;
  } catch {
    return undefined;
  }
}
