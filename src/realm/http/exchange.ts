import type { TransportResponse } from '#/platform/transport';
import type { RequestOptions, RequestStep } from './types';

/** The outcome of one request; `sent` holds the options as they were sent. */
export type Exchange = { sent: RequestOptions } & (
  | { response: TransportResponse }
  | { failure: unknown }
);

/**
 * Sends a request through its middleware chain. The sent options are tracked per request, since
 * concurrent requests to the same URL can have different bodies.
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
