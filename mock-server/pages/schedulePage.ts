import type { CMSElement } from '#/uikit/elements/types';
import type { CatalogView } from '../content/CatalogView';
import { getShows } from '../content/shows';
import { readNumber, takePage } from '../http/paging';
import type { ServiceContext } from '../http/ServiceEnv';
import { getCard, getFormats, joinFacts } from './cards';
import { action, element, inZone, text } from './elements';
import { type Entry, getShowEntry, getVideoEntry, isMainShow } from './entries';
import { Listing } from './Listing';

const DAY = 86_400_000;
const DAYS_AHEAD = 90;

/** Published videos and upcoming shows around a month, earliest first. */
function getEntriesAround(catalog: CatalogView, month: string): Entry[] {
  const start = Date.parse(`${month}-01`) - DAY;
  const isNear = (time: number) => time >= start && time < start + 33 * DAY;
  const days = Array.from({ length: DAYS_AHEAD }, (_, index) => catalog.now + index * DAY);
  const shows = new Map(
    days
      .filter(isNear)
      .flatMap(getShows)
      .filter(isMainShow)
      .map(show => [show.id, show]),
  );
  return [
    ...[...shows.values()].map(show => getShowEntry(catalog, show)),
    ...catalog.catalogue.videos
      .filter(({ publishedAt }) => isNear(publishedAt))
      .map(video => getVideoEntry(catalog, video)),
  ].sort((left, right) => left.date - right.date);
}

const arrow = (icon: string, testID: string) =>
  element('button', {
    type: 'icon-primary',
    testID,
    icon: {
      ...element('icon', { icon, size: 18 }),
      _transform: { pipeline: [{ field: 'icon', steps: ['no-whitespace'] }] },
    },
    action: action('FETCH_VIEW', { from: '' }),
  });

/** A month, day by day; the current one starts today. With `rowId`, the next cards of one day. */
export function getSchedulePage(context: ServiceContext, catalog: CatalogView, rowId?: string) {
  const formats = getFormats(context);
  const getDay = (time: number) => formats.isoDay.format(time);
  const today = getDay(catalog.now);
  const month = (context.req.query('from') || today).slice(0, 7);
  const firstDay = today.startsWith(month) ? today : '';
  const listing = new Listing(
    context,
    getEntriesAround(catalog, month).filter(
      ({ date }) => getDay(date).startsWith(month) && getDay(date) >= firstDay,
    ),
  );
  const url = `${catalog.caller.origin}/api/v1/view/schedule`;
  const lastSeen = context.req.query('lastSeen');

  const getRow = (day: string, cursor?: string): CMSElement => {
    const entries = listing.results.filter(({ date }) => getDay(date) === day);
    const { items, paging } = takePage(
      entries,
      ({ key }) => key,
      readNumber(context, 'itemsPerGroup', 5),
      cursor,
    );
    const next = action('GROUP_CARDLIST_PAGE_NEXT', { url: `${url}/{{id}}?lastSeen={{lastSeen}}` });
    return element('cardList', {
      id: day,
      type: 'horizontal',
      title: text(day, { size: 1.4 }, { format: 'date' }),
      cards: items.map(entry => {
        const duration = entry.type === 'VOD' && formats.duration(entry.item.duration);
        return getCard(entry, formats, {
          subtitle: joinFacts(formats.time.format(entry.date), duration),
        });
      }),
      paging,
      actions: paging.moreDataAvailable ? { next } : {},
    });
  };
  if (rowId) return { elements: [inZone('content', getRow(rowId, lastSeen))] };

  const days = [...new Set(listing.results.map(({ date }) => getDay(date)))];
  const { items, paging } = takePage(
    days,
    day => day,
    readNumber(context, 'groupsPerPage', 5),
    lastSeen,
  );
  const next = action('GROUP_PAGE_NEXT', { url: `${url}?lastSeen={{lastSeen}}` });
  return {
    elements: [
      inZone(
        'header',
        element('dateSlider', {
          back: arrow('Arrow Left', 'previous-month'),
          text: text('', { size: 1.5 }, { format: 'short-month' }),
          forward: arrow('Arrow Right', 'next-month'),
        }),
      ),
      listing.getFilterList(['type', 'genre']),
      inZone(
        'content',
        element('groupList', {
          groups: items.map(day => getRow(day)),
          paging,
          actions: paging.moreDataAvailable ? { next } : {},
        }),
      ),
    ],
  };
}
