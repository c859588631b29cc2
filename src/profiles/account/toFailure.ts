import type { RequestError } from '#/realm/http/types';
import type { AccountFailure } from './types';

/**
 * The part of a request error that is stored in a slice; `status` is undefined if there was no
 * response.
 */
export function toFailure(error: unknown): AccountFailure {
  const { messages, response } = error as Partial<RequestError>;
  return { status: response?.status, messages };
}
