import { cutTexts, MAX_TEXT_LENGTH } from '#/lib/cutTexts';
import type { TransportResponse } from '#/platform/transport';
import type { ResponseMiddleware } from '../types';
import { HTTPHeaders } from '../vocabulary';

/** An empty response body decodes to an empty object. */
async function decodeBody(response: TransportResponse): Promise<unknown> {
  const text = await response.text();
  if (!text) return {};
  if (!response.headers.get(HTTPHeaders.CONTENT_TYPE)?.includes('json')) return text;
  const data = await response.json();
  return text.length > MAX_TEXT_LENGTH ? cutTexts(data) : data;
}

export function defaultResponseMiddleware(): ResponseMiddleware {
  return next => async (result, sent) =>
    next({ ...result, parsedData: await decodeBody(result.response) }, sent);
}
