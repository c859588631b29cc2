import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { PartitionsActions } from './actions';
import { PartitionsActionTypes } from './actions';
import type { PartitionsState } from './types';

const initialState: PartitionsState = {
  data: [],
  pagingResponse: { lastSeen: '', moreDataAvailable: false },
  isFetching: false,
  hasFetched: false,
  isFetchingOptions: false,
  isUpdating: false,
};

export function partitionsReducer(
  state: PartitionsState = initialState,
  action: AppAction,
): PartitionsState {
  const { type, payload } = action as ActionOf<typeof PartitionsActions>;
  switch (type) {
    case PartitionsActionTypes.FETCH_REQUEST:
      return { ...state, isFetching: true, fetchingError: undefined };
    case PartitionsActionTypes.FETCH_SUCCESS: {
      const { items, pagingResponse } = payload;
      return {
        ...state,
        data: items,
        pagingResponse,
        isFetching: false,
        hasFetched: true,
        fetchingError: undefined,
      };
    }
    case PartitionsActionTypes.FETCH_FAILURE:
      return { ...state, isFetching: false, fetchingError: payload };
    case PartitionsActionTypes.UPDATE_USER_PARTITIONS_REQUEST:
      return { ...state, isUpdating: true, updatingError: undefined };
    case PartitionsActionTypes.UPDATE_USER_PARTITIONS_SUCCESS:
      return { ...state, isUpdating: false, updatingError: undefined };
    case PartitionsActionTypes.UPDATE_USER_PARTITIONS_FAILURE:
      return { ...state, isUpdating: false, updatingError: payload };
    default:
      return state;
  }
}
