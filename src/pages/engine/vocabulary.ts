import type { ValueOf } from '#/lib/tables';
import { ActionType } from '#/uikit/elements/vocabulary';

/** The names under which layouts are registered with the page manager. */
export const ComposedLayout = {
  GRID: 'GRID',
  LIST_WITH_HEADER: 'ListWithHeader',
  SCHEDULE: 'Schedule',
  SEARCH: 'Search',
  SINGLE_COLUMN: 'SingleColumn',
} as const;
export type ComposedLayout = ValueOf<typeof ComposedLayout>;

/** The actions handled by the app's own buttons. */
export const ButtonActionType = {
  DOWNLOAD: ActionType.DOWNLOAD,
  FAVOURITES: ActionType.FAVOURITES,
  PLAY: ActionType.PLAY,
  SHARE: ActionType.SHARE,
  TOGGLE_FILTER: ActionType.TOGGLE_FILTER,
  TOGGLE_SORT: ActionType.TOGGLE_SORT,
  TRAILER: ActionType.TRAILER,
  WATCHLIST: ActionType.WATCHLIST,
  APPLY_VIEW_FILTER: ActionType.APPLY_FILTER,
  REVIEW_FORM_SUBMIT: ActionType.REVIEW_FORM_SUBMIT,
  TOGGLE_REVIEW_FORM: ActionType.TOGGLE_REVIEW_FORM,
  SELECT_TAB: ActionType.SELECT_TAB,
} as const;
export type ButtonActionType = ValueOf<typeof ButtonActionType>;
