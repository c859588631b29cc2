import type { Action } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { PromoActionTypes } from './actions';
import type { PromoNotification, PromoState } from './types';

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
  const { type, payload } = action as Action;
  switch (type) {
    case PromoActionTypes.fetchPromoFulfilled:
      return { ...state, ...(payload as PromoNotification), error: false };
    case PromoActionTypes.fetchPromoRejected:
      return { ...state, error: true };
    case PromoActionTypes.empty:
      return promoInitialState;
    default:
      return state;
  }
}
