import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';

export const WATCHLIST_OWNERSHIP = { OWNED: 'OWNED', SHARED: 'SHARED' } as const;

/** Watchlists that the backend provides for every user. */
export const SystemDefinedType = { FAVOURITES: 'FAVOURITES' } as const;
export type SystemDefinedType = (typeof SystemDefinedType)[keyof typeof SystemDefinedType];

/** Fallback for an element without watchlists of its own: My List. */
export const SYSTEM_DEFINED_WATCHLIST = [
  {
    systemDefinedType: SystemDefinedType.FAVOURITES,
    get name() {
      return getLabel(LABELS.myList);
    },
  },
];

/** Label key shown instead of the API's error message. */
export const DUPLICATED_ERROR_MESSAGE = 'duplicatedItemMessage';

export const MISSING_IDENTIFIER = 'Missing watchlist identifier';

export const MAX_NAME_LENGTH = 60;
