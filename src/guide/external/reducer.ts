import type { ActionOf } from '#/base/createAction';
import { union } from '#/lib/arrays';
import { type ExternalEPGActions, ExternalEPGActionTypes as Types } from './actions';
import type { ExternalEPGResponse, ExternalEPGState } from './types';

export const externalEPGInitialState: ExternalEPGState = {
  ids: [],
  data: {},
  fromTs: 0,
  toTs: 0,
  canFetchMore: false,
  lastSeen: 0,
  // The panel shows its loader until the first response.
  isFetching: true,
  isFetchingNext: false,
  error: false,
};

function normalizeData(
  state: ExternalEPGState,
  items: ExternalEPGResponse['epg'],
  append: boolean,
): Pick<ExternalEPGState, 'ids' | 'data'> {
  if (!items) return { ids: state.ids, data: state.data };
  const data = append ? { ...state.data } : {};
  const keys: string[] = [];
  for (const { videoID, ...item } of items) {
    if (!Number.isFinite(item.startTime)) continue;
    const key = `${videoID}.${item.startTime}`;
    keys.push(key);
    data[key] = { ...item, id: videoID };
  }
  return { ids: union(append ? state.ids : [], keys), data };
}

const storePage = (
  state: ExternalEPGState,
  { epg, pagingResponse }: ExternalEPGResponse,
  append: boolean,
): ExternalEPGState => ({
  ...state,
  ...normalizeData(state, epg, append),
  canFetchMore: pagingResponse?.moreDataAvailable === true,
  lastSeen: pagingResponse?.lastSeen,
  error: false,
});

export function externalEPGReducer(
  state = externalEPGInitialState,
  action: ActionOf<typeof ExternalEPGActions>,
): ExternalEPGState {
  switch (action.type) {
    case Types.FETCH_REQUEST: {
      const { epgId, fromTs, toTs } = action.payload;
      const kept = epgId === state.epgId ? state : externalEPGInitialState;
      // The cursor belongs to the previous window, and a pending next page is cancelled.
      const paging = { canFetchMore: false, isFetchingNext: false };
      return { ...kept, ...paging, epgId, fromTs, toTs, isFetching: true };
    }
    case Types.FETCH_SUCCESS:
      return { ...storePage(state, action.payload, false), isFetching: false };
    case Types.FETCH_FAILURE:
      return { ...state, isFetching: false, isFetchingNext: false, error: true };
    case Types.FETCH_NEXT_PAGE_REQUEST:
      return { ...state, isFetchingNext: true };
    case Types.FETCH_NEXT_PAGE_SUCCESS:
      return { ...storePage(state, action.payload, true), isFetchingNext: false };
    default:
      return state;
  }
}
