/*
 * Turns catalogue entries into card elements, with dates, durations and labels worded for the
 * caller. `getFormats` builds the formatters once per request, and callers pass the result to
 * `getCard` for every entry, which spares creating `Intl` objects per card. The card's second line
 * comes from `describe` unless the look supplies a subtitle.
 */
import type { CMSElement } from '#/uikit/elements/types';
import type { ServiceContext } from '../http/ServiceEnv';
import { type PhraseKey, translate } from '../labels/translate';
import { action, column, element, image, MUTED, text } from './elements';
import type { Entry } from './entries';

/** Formats in the caller's language and time zone. */
export function getFormats(context: ServiceContext) {
  const { language } = context.get('caller');
  // Without a zone, `Intl` falls back on the server's own. The `en-CA` locale is used for `isoDay`
  // because it writes days as year-month-day, whatever the caller's language.
  const create = (timeZone?: string) => ({
    time: new Intl.DateTimeFormat(language, { timeStyle: 'short', timeZone }),
    start: new Intl.DateTimeFormat(language, {
      month: 'short',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      timeZone,
    }),
    isoDay: new Intl.DateTimeFormat('en-CA', { timeZone }),
  });
  const minutes = new Intl.NumberFormat(language, { style: 'unit', unit: 'minute' });
  const shared = {
    translate: (key: PhraseKey) => translate(language, key),
    // Rounds to whole minutes but never below one: 20 seconds gives 1 minute, 5400 seconds gives
    // 90.
    duration: (seconds = 0) => minutes.format(Math.max(1, Math.round(seconds / 60))),
  };
  // `Intl.DateTimeFormat` throws a RangeError for a zone it doesn't know, so the formatters must
  // be created inside the `try`.
  try {
    return { ...shared, ...create(context.req.query('timezone')) };
  } catch {
    // An unknown time zone, such as "Z".
    return { ...shared, ...create('UTC') };
  }
}

export type Formats = ReturnType<typeof getFormats>;

/**
 * Drops every falsy value, so a missing fact leaves no stray dot; a zero would vanish too.
 */
export const joinFacts = (...values: unknown[]): string => values.filter(Boolean).join(' · ');

function describe({ type, item, date, facets }: Entry, formats: Formats): string {
  const genre = formats.translate(facets['genre'] as PhraseKey);
  if (type === 'LIVE_EVENT') return formats.start.format(date);
  if (type === 'VOD') {
    const series = item.episodeInformation?.seriesInformation?.title;
    // Series titles aren't translated; isolating them keeps right-to-left text in order.
    return joinFacts(series ? `\u2068${series}\u2069` : genre, formats.duration(item.duration));
  }
  return joinFacts(formats.translate(type === 'SERIES' ? 'tagSeries' : 'tagCollection'), genre);
}

export interface CardLook {
  /** Defaults to the thumbnail. */
  artwork?: 'posterUrl' | 'smallCoverUrl';
  /** On phones, the text stands beside the image. */
  isRowOnPhones?: boolean;
  subtitle?: string;
}

export function getCard(entry: Entry, formats: Formats, look: CardLook = {}): CMSElement {
  const { item, key, type } = entry;
  // An item without an access level counts as open; any level other than `GRANTED` puts the
  // overlay on the image.
  const isLocked = item.accessLevel !== undefined && item.accessLevel !== 'GRANTED';
  const source = item[look.artwork ?? 'thumbnailUrl'];
  const subtitle = look.subtitle ?? describe(entry, formats);
  return element('card', {
    type: 'vertical',
    action: action('route', { id: key, type, title: item.title }),
    header: [
      image(source, { width: 320, height: 180, borderRadius: 8 }),
      ...(isLocked ? [element('imageOverlay', { accessLevel: item.accessLevel })] : []),
    ],
    content: [
      column(
        [
          text(item.title, { size: 1.15 }, { numberOfLines: 2 }),
          item.live
            ? element('liveIndicator', { duration: subtitle })
            : text(subtitle, { color: MUTED }, { numberOfLines: 1 }),
        ],
        { gap: 2 },
      ),
    ],
    ...(look.isRowOnPhones && { breakpoints: { mobile: { type: 'horizontal' } } }),
  });
}
