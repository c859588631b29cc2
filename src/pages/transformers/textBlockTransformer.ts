/*
 * Turns a text block's raw text into what the user reads, as its `format` asks. `formatTextBlock`
 * picks the path: tokens are filled in from the latest heartbeats, a language tag is cut to its
 * code, and dates go through `formatDate`, which takes the locale from the store and the device.
 */
import { weakMapMemoize } from 'reselect';
import { DeviceInfo } from '#/base/DeviceInfo';
import { store } from '#/base/store';
import { getLatestHeartbeats } from '#/content/heartbeats/latestHeartbeats';
import type { HeartbeatState } from '#/content/heartbeats/types';
import { LanguageSelectors } from '#/labels/language/selectors';
import { reduceHeartbeats } from '#/uikit/elements/reduceHeartbeats';
import type { CMSElement } from '#/uikit/elements/types';
import { TextTransformerFormat as Format } from '#/uikit/elements/vocabulary';
import { getAttributes, withAttributes } from '../engine/elements';

interface TextAttributes {
  text: unknown;
  format: string;
  'client-replace': Record<string, string>;
}

const DEFAULT_LOCALE = 'en-US';
const DATE_ONLY = /^\d{4}-\d{2}-\d{2}$/;

const DAY = { weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' } as const;
/**
 * The formatter cache compares options by identity, so these objects are created once; a new
 * literal in each call would miss it.
 */
const DATE_FORMATS = new Map<string | undefined, Intl.DateTimeFormatOptions>([
  [Format.DATE, DAY],
  [Format.DATE_TIME, { ...DAY, hour: 'numeric', minute: 'numeric' }],
  [Format.SHORT_MONTH, { month: 'short', year: 'numeric' }],
]);

/** Cached: creating a formatter is slow on phones. */
const getFormatter = weakMapMemoize((locale: string, options: Intl.DateTimeFormatOptions) => {
  try {
    // `zh_Hans_CN@calendar=x` becomes `zh-Hans-CN`. Intl throws on a malformed tag, and on an
    // empty one, which leads to the default locale.
    return new Intl.DateTimeFormat(locale.replace(/@.*/, '').replaceAll('_', '-'), options);
  } catch {
    return new Intl.DateTimeFormat(DEFAULT_LOCALE, options);
  }
});

/** The device's locale knows the user's region, but is of no use in another language than the app's. */
function getLocale(): string {
  const language = LanguageSelectors.getLanguage(store.getState());
  const { deviceLocale } = DeviceInfo;
  // Only the first two letters count: with the app in `en`, a device at `en_GB` keeps its region,
  // while `de_DE` gives way to `en`.
  return deviceLocale.startsWith(language.slice(0, 2)) ? deviceLocale : language;
}

/** Text that isn't a date is returned unchanged. */
export function formatDate(
  text: string,
  options: Intl.DateTimeFormatOptions,
  locale = getLocale(),
): string {
  // A bare date would be read as UTC, which is still the previous day west of Greenwich.
  const date = new Date(DATE_ONLY.test(text) ? `${text}T00:00:00` : text);
  return Number.isNaN(date.getTime()) ? text : getFormatter(locale, options).format(date);
}

function replaceTokens(element: CMSElement, heartbeats: HeartbeatState): CMSElement {
  // A Map, because a plain object would find a token named `constructor` on its prototype.
  const tokens = new Map(Object.entries(reduceHeartbeats(getLatestHeartbeats(heartbeats))));
  // A token without a value is dropped, so its attribute keeps what the page sent.
  const replacements = Object.entries(
    getAttributes<TextAttributes>(element)['client-replace'] ?? {},
  )
    .map(([attribute, token]) => [attribute, tokens.get(token)])
    .filter(([, value]) => value);
  return withAttributes(element, Object.fromEntries(replacements));
}

/** Applies a text block's `format`. */
export function formatTextBlock(element: CMSElement, heartbeats: HeartbeatState): CMSElement {
  const { format, text } = getAttributes<TextAttributes>(element);
  if (format === Format.CLIENT_REPLACE) return replaceTokens(element, heartbeats);
  if (typeof text !== 'string' || !text) return element;
  if (format === Format.LANGUAGE) {
    return withAttributes(element, { text: text.replace(/[_-].*/, '').toUpperCase() });
  }
  // Once formatted, the block loses its `format`, so a second pass leaves the text alone.
  const options = DATE_FORMATS.get(format);
  return options
    ? withAttributes(element, { text: formatDate(text, options), format: undefined })
    : element;
}
