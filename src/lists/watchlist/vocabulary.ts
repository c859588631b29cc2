import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';

export const WATCHLIST_OWNERSHIP = { OWNED: 'OWNED', SHARED: 'SHARED' } as const;

/** The lists that the web service keeps for everyone. */
export const SystemDefinedType = { FAVOURITES: 'FAVOURITES' } as const;
export type SystemDefinedType = (typeof SystemDefinedType)[keyof typeof SystemDefinedType];

/** Stands in for an element's own lists where it has none: My List. */
export const SYSTEM_DEFINED_WATCHLIST = [
  {
    systemDefinedType: SystemDefinedType.FAVOURITES,
    get name() {
      return getLabel(LABELS.myList);
    },
  },
];

/** Said in place of the web service's own words: the key of a label. */
export const DUPLICATED_ERROR_MESSAGE = 'duplicatedItemMessage';

export const MISSING_IDENTIFIER = 'Missing watchlist identifier';
