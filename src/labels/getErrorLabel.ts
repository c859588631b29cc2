import { ERROR_LABELS } from '#/app/logging/ERROR_LABELS';
import { toCamelCase } from '#/navigation/toCamelCase';
import { findText } from './findText';
import { getCurrentTranslations } from './getLabel';
import { LABELS } from './LABELS';

type LabelsByError = Readonly<Record<string, string>>;

const labelsOfContext = (context: string): LabelsByError =>
  Object.hasOwn(ERROR_LABELS, context)
    ? (ERROR_LABELS as Readonly<Record<string, LabelsByError>>)[context]
    : {};

/** What a failure says about itself, the most telling first. */
function getErrorValues(error: unknown): string[] {
  const { message, messages, code, status } = Object(error) as Record<string, unknown>;
  return [
    message,
    typeof message === 'string' ? toCamelCase(message) : undefined,
    ...(Array.isArray(messages) ? messages : []),
    code,
    status,
  ]
    .filter(value => (typeof value === 'string' || typeof value === 'number') && Boolean(value))
    .map(String);
}

/** The key of the label that describes a failure in a context, such as "navigation" or "watchlist". */
export function getErrorLabel(error: unknown, context: string): string {
  const translations = getCurrentTranslations();
  const labels = labelsOfContext(context);
  for (const value of getErrorValues(error)) {
    const mapped = findText(labels, value);
    if (findText(translations, mapped) || findText(translations, value)) return mapped ?? value;
  }
  return LABELS.sorrySomethingWentWrong;
}
