import { withDefaultHeaders, withHeader } from '../headers';
import type { RequestMiddleware, RequestOptions } from '../types';
import { HTTPContentTypes, HTTPHeaders } from '../vocabulary';

function formatBody(options: RequestOptions): RequestOptions {
  const { body, headers } = options;
  if (body === undefined || body === null || body instanceof FormData) return options;
  // A string body without a content type is assumed to be serialised JSON.
  if (typeof body === 'string') {
    const types = { [HTTPHeaders.CONTENT_TYPE]: HTTPContentTypes.JSON };
    return { ...options, headers: withDefaultHeaders(headers, types) };
  }
  return {
    ...options,
    body: JSON.stringify(body),
    headers: withHeader(headers, HTTPHeaders.CONTENT_TYPE, HTTPContentTypes.JSON),
  };
}

export function jsonPayloadFormatter(): RequestMiddleware {
  return next => (url, options) => next(url, formatBody(options));
}
