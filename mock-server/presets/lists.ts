import { view } from '../menus/menus';
import type { Preset } from './types';

export const lists: Preset = {
  description: 'Watchlists, and search in the hosted index',
  document: document => ({
    ...document,
    contentSearchEngine: 'ALGOLIA',
    parentalRestrictionFacets: ['rating:ALL'],
    watchlistsEnabled: true,
  }),
};

export const myList: Preset = {
  description: 'My List in the side menu, which replaces adding to other watchlists',
  isExclusive: true,
  document: document => ({
    ...document,
    systemDefinedWatchlistFavouritesMode: 'LEGACY_VIEW',
    watchlistsEnabled: true,
  }),
  menus: {
    side: entries =>
      entries.flatMap(entry =>
        entry.title === 'menuWatchlists'
          ? [{ title: 'menuMyList', target: view('watchlistsFavourites') }, entry]
          : entry,
      ),
  },
};

export const listTabs: Preset = {
  description: 'Hosted search with a partition row, and watchlists, both as tabs',
  isExclusive: true,
  document: document => ({
    ...document,
    contentSearchEngine: 'ALGOLIA',
    watchlistsEnabled: true,
    partitionSettings: {
      ...document.partitionSettings,
      partitionSearchFacets: ['division:lightweight', 'division:heavyweight'],
    },
  }),
  menus: {
    tabs: entries => [
      ...entries.slice(0, 3),
      { title: 'menuSearch', target: view('search'), icon: 'search' },
      { title: 'menuWatchlists', target: view('watchlists'), icon: 'watch' },
    ],
  },
};
