import { ERROR_LABELS } from '#/base/logging/ERROR_LABELS';
import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { toCamelCase } from '#/lib/toCamelCase';
import { findText } from './findText';
import { getCurrentTranslations } from './getLabel';
import { LABELS } from './LABELS';

const labelsByContext: Readonly<Record<string, Readonly<Record<string, string>>>> = ERROR_LABELS;

/** An error's identifying values, most specific first. */
function getErrorValues(error: unknown): string[] {
  const { message, messages, code, status, response } = Object(error) as Record<string, unknown>;
  return [
    message,
    typeof message === 'string' ? toCamelCase(message) : undefined,
    ...(Array.isArray(messages) ? messages : []),
    code,
    status,
    // A request that got no response; each runtime has its own message for that.
    response instanceof Error ? NETWORK_REQUEST_FAILED : undefined,
  ]
    .filter(value => (typeof value === 'string' || typeof value === 'number') && Boolean(value))
    .map(String);
}

/** The label key for an error in a context such as "navigation" or "watchlist". */
export function getErrorLabel(error: unknown, context: string): string {
  const translations = getCurrentTranslations();
  const labels = Object.hasOwn(labelsByContext, context) ? labelsByContext[context] : undefined;
  for (const value of getErrorValues(error)) {
    const mapped = findText(labels, value);
    if (findText(translations, mapped) || findText(translations, value)) return mapped ?? value;
  }
  return LABELS.sorrySomethingWentWrong;
}
