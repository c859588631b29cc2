/*
 * Defines the steps of a promo's life. A fetch request ends in fulfilled, rejected or, if the
 * promo can't be shown but has an id, a user response; that response first triggers `empty`, which
 * clears the slice before the API is told.
 */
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
  sendUserResponse: (response: PromoResponse) =>
    createAction(PromoActionTypes.sendUserResponse, response),
  empty: () => createAction(PromoActionTypes.empty),
};
