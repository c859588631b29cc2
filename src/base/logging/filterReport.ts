import type { Breadcrumb, ReportEvent } from '#/platform/errorReporting/types';
import { NAVIGATION_WRAPPER_ERROR, NON_EXCEPTION_ERROR } from './errors';
import { getSentryMessage } from './getSentryMessage';
import { hideSecrets } from './hideSecrets';
import {
  SENTRY_PARTIAL_SPAM_BREADCRUMB_TAGS,
  SENTRY_PARTIAL_SPAM_ERROR_TAGS,
} from './reportingConfig';

const SPAM_TEXTS = [...SENTRY_PARTIAL_SPAM_ERROR_TAGS, NON_EXCEPTION_ERROR].map(text =>
  text.toLowerCase(),
);
const AUTOMATIC_CATEGORIES = ['console', 'sentry.transaction'];

function nameScreen(message: string | undefined, screen: unknown): string | undefined {
  if (!screen || !message?.includes(NAVIGATION_WRAPPER_ERROR)) return message;
  return message.replace(`${NAVIGATION_WRAPPER_ERROR}:`, `${NAVIGATION_WRAPPER_ERROR}[${screen}]:`);
}

/** Gives the event a message that can be searched and grouped. */
export function completeReport<Event extends ReportEvent>(event: Event, caught: unknown): Event {
  const serialised = event.extra?.['__serialized__'];
  const extra = { ...event.extra, ...(typeof serialised === 'object' ? serialised : {}) };
  const named = nameScreen(event.message, event.tags?.['routing.route.name']);
  const text = caught instanceof Error ? caught.message : undefined;
  const message = named || getSentryMessage(text, extra);
  const isNewMessage = message !== event.message;
  return {
    ...event,
    extra,
    message,
    transaction: isNewMessage ? message : event.transaction || message,
  };
}

/**
 * Redacts the event. Error messages and URLs that the SDK captures by itself aren't redacted
 * anywhere else.
 */
export function withoutSecrets<Event extends ReportEvent>(event: Event): Event {
  const { contexts, exception, extra, message, request, spans, transaction } = event;
  return {
    ...event,
    extra: hideSecrets(extra),
    message: hideSecrets(message),
    transaction: hideSecrets(transaction),
    ...(request && { request: hideSecrets(request) }),
    ...(contexts && { contexts: hideSecrets(contexts) }),
    ...(spans && { spans: hideSecrets(spans) }),
    ...(exception && {
      exception: {
        ...exception,
        values: exception.values?.map(entry => ({ ...entry, value: hideSecrets(entry.value) })),
      },
    }),
  };
}

/** Handled errors are filtered by message; unhandled exceptions never are. */
export function isSpamReport({ message, exception }: ReportEvent): boolean {
  const texts = (exception?.values ?? [])
    .filter(({ mechanism }) => mechanism?.handled)
    .concat({ value: message })
    .map(({ value }) => value?.toLowerCase() ?? '');
  return SPAM_TEXTS.some(spam => texts.some(text => text.includes(spam)));
}

function isBreadcrumbKept({ category, data }: Pick<Breadcrumb, 'category' | 'data'>): boolean {
  if (category && AUTOMATIC_CATEGORIES.includes(category)) return false;
  const url = data?.['url'];
  if (typeof url !== 'string') return true;
  return !SENTRY_PARTIAL_SPAM_BREADCRUMB_TAGS.some(fragment => url.includes(fragment));
}

/** Returns null for noisy breadcrumbs that would push out useful ones. */
export function filterBreadcrumb<Kept extends Omit<Breadcrumb, 'level'>>(
  breadcrumb: Kept,
): Kept | null {
  return isBreadcrumbKept(breadcrumb) ? hideSecrets(breadcrumb) : null;
}
