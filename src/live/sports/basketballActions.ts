import { createAction } from '#/base/createAction';

export const BasketballGameInformationActionTypes = {
  FETCH_REQUEST: '[BasketballGameInformation] FETCH_REQUEST',
  FETCH_SUCCESS: '[BasketballGameInformation] FETCH_SUCCESS',
  UPDATE_LIVE_STAT: '[BasketballGameInformation] UPDATE_LIVE_STAT',
} as const;

export const BasketballGameInformationActions = {
  fetchGameInfoRequest: () => createAction(BasketballGameInformationActionTypes.FETCH_REQUEST),
  fetchGameInfoSuccess: (payload: unknown) =>
    createAction(BasketballGameInformationActionTypes.FETCH_SUCCESS, payload),
  updateLiveStat: (payload: unknown) =>
    createAction(BasketballGameInformationActionTypes.UPDATE_LIVE_STAT, payload),
};

export const BasketballPlayByPlayActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballPlayByPlay] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballPlayByPlay] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballPlayByPlay] FETCH_BY_ID_FAILURE',
  FETCH_NEXT_BY_ID_REQUEST: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_REQUEST',
  FETCH_NEXT_BY_ID_SUCCESS: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_SUCCESS',
  FETCH_NEXT_BY_ID_FAILURE: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballPlayByPlay] UPDATE_LIVE_STAT',
} as const;

export const BasketballPlayByPlayActions = {
  fetchById: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_BY_ID_FAILURE, payload),
  fetchNextById: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_NEXT_BY_ID_REQUEST, payload),
  fetchNextByIdSuccess: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_NEXT_BY_ID_SUCCESS, payload),
  fetchNextByIdFailure: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.FETCH_NEXT_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: unknown) =>
    createAction(BasketballPlayByPlayActionTypes.UPDATE_LIVE_STAT, payload),
};

export const BasketballBoxScoreActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballBoxScore] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballBoxScore] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballBoxScore] FETCH_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballBoxScore] UPDATE_LIVE_STAT',
} as const;

export const BasketballBoxScoreActions = {
  fetchById: (payload: unknown) =>
    createAction(BasketballBoxScoreActionTypes.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) =>
    createAction(BasketballBoxScoreActionTypes.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) =>
    createAction(BasketballBoxScoreActionTypes.FETCH_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: unknown) =>
    createAction(BasketballBoxScoreActionTypes.UPDATE_LIVE_STAT, payload),
};

export const BasketballMatchUpActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballMatchUp] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballMatchUp] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballMatchUp] FETCH_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballMatchUp] UPDATE_LIVE_STAT',
} as const;

export const BasketballMatchUpActions = {
  fetchById: (payload: unknown) =>
    createAction(BasketballMatchUpActionTypes.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) =>
    createAction(BasketballMatchUpActionTypes.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) =>
    createAction(BasketballMatchUpActionTypes.FETCH_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: unknown) =>
    createAction(BasketballMatchUpActionTypes.UPDATE_LIVE_STAT, payload),
};
