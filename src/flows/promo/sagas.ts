import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { lateImports } from '#/base/lateImports';
import { watchLatest } from '#/base/watchers';
import type { HttpResult } from '#/realm/http/types';
import { PromoActions, PromoActionTypes } from './actions';
import { PromoApi, type PromoResponseBody } from './api';
import { promoInitialState } from './reducer';
import { retry } from './retry';
import type { PromoNotification, PromoResponse } from './types';
import { validatePromo } from './validatePromo';

const POP_UP_DELAY = 2000;
const RESPONSE_RETRY_DELAY = 3000;
const RESPONSE_MAX_ATTEMPTS = 5;

const { error: _, ...blankNotification } = promoInitialState;

let lastOfferedId: PromoNotification['id'] = 0;

/** Triggers the pop-up once per promo, viewer and launch, even if the pop-up then doesn't show it. */
function offer({ id }: PromoNotification): void {
  if (id === lastOfferedId) return;
  lastOfferedId = id;
  lateImports.overlays.showPromoPopUp();
}

export function forgetOfferedPromo(): void {
  lastOfferedId = 0;
}

export function* handleFetchPromo() {
  try {
    const { response, parsedData }: HttpResult<PromoResponseBody> = yield call(PromoApi.fetchPromo);
    const promo = parsedData.promoNotifications[0];
    if (!response.ok || !promo) {
      yield put(PromoActions.fetchPromoRejected());
    } else if (validatePromo(promo)) {
      // Set every field, so that nothing from the previous promo remains in the slice.
      yield put(PromoActions.fetchPromoFulfilled({ ...blankNotification, ...promo }));
      setTimeout(() => offer(promo), POP_UP_DELAY);
    } else if (promo.id != null) {
      yield put(PromoActions.sendUserResponse({ id: promo.id }));
    }
  } catch {
    yield put(PromoActions.fetchPromoRejected());
  }
}

export function* handleSendUserResponse({ payload }: Required<Action<PromoResponse>>) {
  yield put(PromoActions.empty());
  try {
    yield call(
      retry,
      () => PromoApi.sendResponse(payload.id),
      RESPONSE_RETRY_DELAY,
      RESPONSE_MAX_ATTEMPTS,
    );
  } catch {
    // Safe to ignore: the API returns the promo again on a later launch.
  }
}

export const PromoSagas = [
  watchLatest(PromoActionTypes.fetchPromoRequest, handleFetchPromo),
  watchLatest(PromoActionTypes.sendUserResponse, handleSendUserResponse),
];
