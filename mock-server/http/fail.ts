import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** An answer of failure in the form of the web service; a message may be the key of a label. */
export function fail(context: Context, status: ContentfulStatusCode, ...messages: string[]) {
  return context.json({ status, messages }, status);
}
