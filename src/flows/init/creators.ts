import { createAction } from '#/base/createAction';

export const InitActionTypes = {
  INIT_REQUEST: '[Init] INIT_REQUEST',
  INIT_SUCCESS: '[Init] INIT_SUCCESS',
  INIT_FAILURE: '[Init] INIT_FAILURE',
} as const;

/** These actions change no state; they only mark the request's progress. */
export const InitReduxActions = {
  initRequest: () => createAction(InitActionTypes.INIT_REQUEST),
  initSuccess: () => createAction(InitActionTypes.INIT_SUCCESS),
  initFailure: () => createAction(InitActionTypes.INIT_FAILURE),
};
