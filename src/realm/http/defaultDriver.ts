import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { Emitter } from '#/lib/Emitter';
import { transport } from '#/platform/transport';
import type { RequestStep } from './types';

const TIMEOUT = 10_000;

/** Emits when a request is on its way. */
export const requestSent = new Emitter();

/** Each platform has its own network error message; normalise it for callers. */
export const defaultDriver: RequestStep = (url, { method, headers, body, cache, keepalive }) => {
  const response = transport(url, {
    method,
    headers,
    cache,
    keepalive,
    body: body as string | FormData | null,
    timeout: TIMEOUT,
  });
  requestSent.emit();
  return response.catch(() => {
    throw new Error(NETWORK_REQUEST_FAILED);
  });
};
