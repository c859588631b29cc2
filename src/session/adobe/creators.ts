import { createAction } from '#/base/createAction';
import type { Mvpd } from './types';

export const AdobeActionTypes = {
  FETCH_ADOBE_MVPDS_REQUEST: '[Adobe] FETCH_ADOBE_MVPDS_REQUEST',
  FETCH_ADOBE_MVPDS_SUCCESS: '[Adobe] FETCH_ADOBE_MVPDS_SUCCESS',
  FETCH_ADOBE_MVPDS_FAILURE: '[Adobe] FETCH_ADOBE_MVPDS_FAILURE',
} as const;

export const AdobeReduxActions = {
  fetchAdobeMVPDsRequest: () => createAction(AdobeActionTypes.FETCH_ADOBE_MVPDS_REQUEST),
  fetchAdobeMVPDsSuccess: (mvpds: Mvpd[]) =>
    createAction(AdobeActionTypes.FETCH_ADOBE_MVPDS_SUCCESS, mvpds),
  fetchAdobeMVPDsFailure: (error: unknown) =>
    createAction(AdobeActionTypes.FETCH_ADOBE_MVPDS_FAILURE, error),
};
