import type { Step, Stop } from './types';

const stop = (name: string, screen: string, steps: Step[], more?: Partial<Stop>): Stop => ({
  name: `lists-${name}`,
  preset: 'lists',
  steps,
  screens: [screen],
  ...more,
});

/** Ids of the fan's sample watchlists. */
const [EMPTY, THREE_ITEMS, MIXED, SHARED] = [2, 5, 6, 7];

const collection: Step = { open: 'watchlists' };
const myList: Step[] = [{ open: 'watchlistsFavourites' }];
const watchlist = (id: number): Step[] => [
  { open: 'watchlist', props: { watchlistExternalId: id } },
];
const free = { user: 'free@vantor.example' };
const searchFor = (text: string): Step[] => [
  { link: 'search' },
  { fill: 'SEARCH_BAR_FIELD', text },
];

export const listStops: Stop[] = [
  stop('collection', 'watchlists', [collection], { scrolls: 1 }),
  stop('collection-empty', 'watchlists', [collection], free),
  stop('watchlist', 'watchlist', watchlist(MIXED)),
  stop('watchlist-shared', 'watchlist', [collection, { press: `WATCHLIST_CARD_${SHARED}` }]),
  stop('watchlist-empty', 'watchlist', watchlist(EMPTY)),
  stop('watchlist-error', 'watchlist', watchlist(404)),
  stop('watchlist-undo', 'snackbarOverlay', [
    ...watchlist(THREE_ITEMS),
    { press: 'DELETE_ITEM_BUTTON_2' },
    { press: 'DELETE_ITEM_BUTTON_1' },
  ]),
  stop('rename', 'actionSheet', [
    ...watchlist(THREE_ITEMS),
    { press: 'WATCHLIST_OPTIONS_BUTTON' },
    { press: 'ACTION_SHEET_MENU_ITEM_0' },
  ]),
  stop('my-list', 'watchlistsFavourites', myList, { preset: 'my-list' }),
  stop('my-list-empty', 'watchlistsFavourites', myList, { ...free, preset: 'my-list' }),
  stop('search', 'search', [{ link: 'search' }]),
  stop('search-results', 'search', [...searchFor('the'), { waitFor: 'SEARCH_RESULTS' }]),
  stop('search-empty', 'search', [...searchFor('curling'), { waitFor: 'NO_RESULTS' }]),
  stop('search-partition', 'search', [{ link: 'search?query=a' }, { waitFor: 'SEARCH_RESULTS' }], {
    preset: 'list-tabs',
  }),
];
