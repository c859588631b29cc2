import type { TransportResponse } from '#/platform/transport';
import type { RequestOptions, RequestStep } from './types';

/** One request with what came of it; `sent` are the options as they went out. */
export type Exchange = { sent: RequestOptions } & (
  | { response: TransportResponse }
  | { failure: unknown }
);

/**
 * Sends a request through its chain. Each request keeps its own record of what was sent: two that go
 * to one address at the same time differ in their bodies.
 */
export async function exchange(
  send: RequestStep,
  url: string,
  options: RequestOptions,
): Promise<Exchange> {
  let sent = options;
  const onSend = (passed: RequestOptions) => {
    sent = passed;
  };
  try {
    const response = await send(url, { ...options, onSend });
    return response.ok ? { sent, response } : { sent, failure: response };
  } catch (failure) {
    return { sent, failure };
  }
}
