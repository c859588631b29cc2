import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { transport } from '#/platform/transport';
import type { RequestStep } from './types';

const TIMEOUT = 10_000;

/** Each platform has its own network error message; normalise it for callers. */
export const defaultDriver: RequestStep = (url, { method, headers, body }) =>
  transport(url, {
    method,
    headers,
    body: body as string | FormData | null,
    timeout: TIMEOUT,
  }).catch(() => {
    throw new Error(NETWORK_REQUEST_FAILED);
  });
