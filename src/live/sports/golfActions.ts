import { createAction } from '#/base/createAction';

export const GolfScorecardActionTypes = {
  EMPTY: '[Golf Scorecard] EMPTY',
  FETCH_REQUEST: '[Golf Scorecard] FETCH_REQUEST',
  FETCH_SUCCESS: '[Golf Scorecard] FETCH_SUCCESS',
  FETCH_FAILURE: '[Golf Scorecard] FETCH_FAILURE',
  LIVE_UPDATE: '[Golf Scorecard] LIVE_UPDATE',
  SET_SELECTED_PLAYER_EXID: '[Golf Scorecard] SET_SELECTED_PLAYER_EXID',
} as const;

export const GolfScorecardActions = {
  empty: () => createAction(GolfScorecardActionTypes.EMPTY),
  fetch: (payload: unknown) => createAction(GolfScorecardActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: unknown) => createAction(GolfScorecardActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(GolfScorecardActionTypes.FETCH_FAILURE),
  liveUpdate: (payload: unknown) => createAction(GolfScorecardActionTypes.LIVE_UPDATE, payload),
  setSelectedPlayerExid: (payload: unknown) =>
    createAction(GolfScorecardActionTypes.SET_SELECTED_PLAYER_EXID, payload),
};

export const GolfLeaderboardActionTypes = {
  EMPTY_LEADERBOARD_PLAYERS: '[Golf Leaderboard] EMPTY_LEADERBOARD_PLAYERS',
  FETCH_REQUEST: '[Golf Leaderboard] FETCH_REQUEST',
  FETCH_SUCCESS: '[Golf Leaderboard] FETCH_SUCCESS',
  FETCH_FAILURE: '[Golf Leaderboard] FETCH_FAILURE',
  FETCH_NEXT_REQUEST: '[Golf Leaderboard] FETCH_NEXT_REQUEST',
  FETCH_NEXT_SUCCESS: '[Golf Leaderboard] FETCH_NEXT_SUCCESS',
  FETCH_NEXT_FAILURE: '[Golf Leaderboard] FETCH_NEXT_FAILURE',
  FETCH_BY_ID_REQUEST: '[Golf Leaderboard] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[Golf Leaderboard] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[Golf Leaderboard] FETCH_BY_ID_FAILURE',
  FETCH_NEXT_BY_ID_REQUEST: '[Golf Leaderboard] FETCH_NEXT_BY_ID_REQUEST',
  FETCH_NEXT_BY_ID_SUCCESS: '[Golf Leaderboard] FETCH_NEXT_BY_ID_SUCCESS',
  FETCH_NEXT_BY_ID_FAILURE: '[Golf Leaderboard] FETCH_NEXT_BY_ID_FAILURE',
  LIVE_PLAYER_UPDATE: '[Golf Leaderboard] LIVE_PLAYER_UPDATE',
  LIVE_PROBABILITY_UPDATE: '[Golf Leaderboard] LIVE_PROBABILITY_UPDATE',
} as const;

export const GolfLeaderboardActions = {
  emptyLeaderboardPlayers: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.EMPTY_LEADERBOARD_PLAYERS, payload),
  fetch: (payload: unknown) => createAction(GolfLeaderboardActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_FAILURE, payload),
  fetchNext: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_REQUEST, payload),
  fetchNextSuccess: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_SUCCESS, payload),
  fetchNextFailure: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_FAILURE, payload),
  fetchById: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_BY_ID_FAILURE, payload),
  fetchNextById: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_BY_ID_REQUEST, payload),
  fetchNextByIdSuccess: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_BY_ID_SUCCESS, payload),
  fetchNextByIdFailure: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.FETCH_NEXT_BY_ID_FAILURE, payload),
  livePlayerUpdate: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.LIVE_PLAYER_UPDATE, payload),
  liveProbabilityUpdate: (payload: unknown) =>
    createAction(GolfLeaderboardActionTypes.LIVE_PROBABILITY_UPDATE, payload),
};
