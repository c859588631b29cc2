/*
 * Holds the current promo and an error flag. A rejected fetch keeps the promo, and `empty`
 * restores the blank state.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { PromoActions } from './actions';
import { PromoActionTypes } from './actions';
import type { PromoState } from './types';

export const promoInitialState: PromoState = {
  id: 0,
  image: '',
  title: '',
  description: '',
  cta: '',
  link: null,
  openInNewTab: false,
  error: false,
};

export function promoReducer(state: PromoState = promoInitialState, action: AppAction): PromoState {
  const { type, payload } = action as ActionOf<typeof PromoActions>;
  switch (type) {
    case PromoActionTypes.fetchPromoFulfilled:
      // Merges over the previous promo, so a field missing from the payload would keep its old
      // value; the saga fills such gaps with blanks.
      return { ...state, ...payload, error: false };
    case PromoActionTypes.fetchPromoRejected:
      return { ...state, error: true };
    case PromoActionTypes.empty:
      return promoInitialState;
    default:
      return state;
  }
}
