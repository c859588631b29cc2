import { createAction } from '#/base/createAction';
import type { PromoNotification, PromoResponse } from './types';

export const PromoActionTypes = {
  fetchPromoRequest: '[Promo] FETCH_PROMO_REQUEST',
  fetchPromoFulfilled: '[Promo] FETCH_PROMO_FULFILLED',
  fetchPromoRejected: '[Promo] FETCH_PROMO_REJECTED',
  sendUserResponse: '[Promo] SEND_USER_RESPONSE',
  empty: '[Promo] EMPTY',
} as const;

export const PromoActions = {
  fetchPromoRequest: () => createAction(PromoActionTypes.fetchPromoRequest),
  fetchPromoFulfilled: (promo: PromoNotification) =>
    createAction(PromoActionTypes.fetchPromoFulfilled, promo),
  fetchPromoRejected: () => createAction(PromoActionTypes.fetchPromoRejected),
  sendUserResponse: (answer: PromoResponse) =>
    createAction(PromoActionTypes.sendUserResponse, answer),
  empty: () => createAction(PromoActionTypes.empty),
};
