import { store } from '#/base/store';
import { formatLanguage } from '#/labels/languages';
import { withHeader } from '../headers';
import type { RequestStep } from '../types';
import { HTTPHeaders } from '../vocabulary';

/** Sets Accept-Language to the user's selected language, overriding the caller's value. */
export const languageHeaderMiddleware =
  (next: RequestStep): RequestStep =>
  (url, options) => {
    const language = formatLanguage(store.getState().services.language.setLanguage, '_', '-');
    const headers = withHeader(options.headers, HTTPHeaders.ACCEPT_LANGUAGE, language);
    return next(url, { ...options, headers });
  };
