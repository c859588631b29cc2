import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** Sends an error response in the API's format; a message may be a label key. */
export function fail(context: Context, status: ContentfulStatusCode, ...messages: string[]) {
  return context.json({ status, messages }, status);
}
