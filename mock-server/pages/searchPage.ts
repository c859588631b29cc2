import type { CatalogView } from '../content/CatalogView';
import type { ServiceContext } from '../http/ServiceEnv';
import { getCard, getFormats } from './cards';
import { action, element, inZone } from './elements';
import { type Entry, getEntries } from './entries';
import { Listing } from './Listing';

const PAGE_SIZE = 24;
const SUGGESTIONS = 9;

/** Without a query, it lists the whole catalogue; without results, a few suggestions. */
export function getSearchPage(context: ServiceContext, catalog: CatalogView) {
  const all = getEntries(catalog);
  const listing = new Listing(context, all);
  const formats = getFormats(context);
  const toCard = (entry: Entry) => getCard(entry, formats, { isRowOnPhones: true });
  const { entries, actions } = listing.getPage(PAGE_SIZE);
  const isEmpty = listing.results.length === 0;
  return {
    elements: [
      inZone(
        'header',
        element('search', {
          placeholderLabel: 'searchPlaceholder',
          action: action('search', { url: listing.getUrl() }),
        }),
      ),
      ...(listing.hasControls
        ? [listing.getFilterList(['type', 'genre', 'division']), listing.getSortList()]
        : []),
      inZone(
        'list',
        element('cardList', {
          type: 'grid',
          query: listing.query,
          gap: 12,
          cards: entries.map(toCard),
          actions,
          showFallbackCards: isEmpty,
          emptyTitle: 'noResults',
          emptyDescription: 'noResultsSearchDescription',
        }),
      ),
    ],
    fallbackCards: isEmpty ? all.slice(0, SUGGESTIONS).map(toCard) : [],
  };
}
