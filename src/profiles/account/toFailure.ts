import type { RequestError } from '#/realm/http/types';
import type { AccountFailure } from './types';

/** What a slice keeps of a failed request; there is no status when no answer came. */
export function toFailure(error: unknown): AccountFailure {
  const { messages, response } = error as Partial<RequestError>;
  return { status: response?.status, messages };
}
