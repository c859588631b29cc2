import type { LabelEntry } from '#/labels/useLabels';

/** The label keys with and without the item's title. */
const KEYS = {
  watchlist: {
    inList: ['ttsAddedToWatchlistWithTitle', 'ttsAddedToWatchlist'],
    notInList: ['ttsAddToWatchlistWithTitle', 'ttsAddToWatchlist'],
  },
  favourites: {
    inList: ['ttsRemoveFromFavouritesWithTitle', 'removeFromFavourites'],
    notInList: ['ttsAddToFavouritesWithTitle', 'addToFavourites'],
  },
} as const;

/** The screen reader label of a favourite or watchlist toggle. */
export function getFavouriteOrWatchlistTtsLabel(
  isInList: boolean,
  withTitle: boolean,
  labels: Readonly<Record<string, LabelEntry | undefined>>,
  isWatchlist: boolean,
): string | undefined {
  const [titledKey, plainKey] =
    KEYS[isWatchlist ? 'watchlist' : 'favourites'][isInList ? 'inList' : 'notInList'];
  return labels[withTitle && labels[titledKey]?.hasTranslation ? titledKey : plainKey]?.value;
}
