import { readHeader, withoutHeader } from '../headers';
import type { RequestMiddleware } from '../types';
import { HTTPContentTypes, HTTPHeaders } from '../vocabulary';

/** The transport sets this content type itself, with the multipart boundary. */
export function removeFormDataHeader(): RequestMiddleware {
  return next => (url, options) => {
    const type = readHeader(options.headers, HTTPHeaders.CONTENT_TYPE);
    if (type !== HTTPContentTypes.FORM_DATA) return next(url, options);
    const headers = withoutHeader(options.headers, HTTPHeaders.CONTENT_TYPE);
    return next(url, { ...options, headers });
  };
}
