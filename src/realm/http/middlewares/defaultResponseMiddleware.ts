import { cutTexts, MAX_TEXT_LENGTH } from '#/lib/cutTexts';
import type { TransportResponse } from '#/platform/transport';
import type { ResponseMiddleware } from '../types';
import { HTTPHeaders } from '../vocabulary';

/** Static file hosts label some JSON as text. */
function parseFile(text: string): unknown {
  try {
    const data = JSON.parse(text);
    return typeof data === 'object' && data ? data : text;
  } catch {
    return text;
  }
}

/** An empty response body decodes to an empty object. */
async function decodeBody(response: TransportResponse): Promise<unknown> {
  const text = await response.text();
  if (!text) return {};
  const isJson = response.headers.get(HTTPHeaders.CONTENT_TYPE)?.includes('json');
  const data = isJson ? await response.json() : parseFile(text);
  return data !== text && text.length > MAX_TEXT_LENGTH ? cutTexts(data) : data;
}

export function defaultResponseMiddleware(): ResponseMiddleware {
  return next => async (result, sent) =>
    next({ ...result, parsedData: await decodeBody(result.response) }, sent);
}
