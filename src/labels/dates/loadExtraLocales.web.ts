import { LoggerService } from '#/base/logging/LoggerService';

let loading: Promise<void> | undefined;

/** Fetches the locales' chunk once. Never rejects: without it, dates are in English. */
export function loadExtraLocales(): Promise<void> {
  loading ??= import('./extraLocales').then(
    () => undefined,
    payload => LoggerService.logError({ message: 'loadExtraLocales', payload }),
  );
  return loading;
}
