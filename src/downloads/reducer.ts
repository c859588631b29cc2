import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { ContentId } from '#/content/types';
import { patch } from '#/lib/patch';
import type { DownloadActions } from './actions';
import { DownloadActionTypes as Types } from './actions';
import { downloadKey, normalizeData } from './transformers';
import type { DownloadRecord, DownloadSliceState } from './types';

const downloadInitialState: DownloadSliceState = { data: {}, ids: [], isFetching: false };

function storeAll(records: DownloadRecord[]): DownloadSliceState {
  const { ids, entities } = normalizeData(records);
  return { ids, data: entities, isFetching: false };
}

function addFirst(state: DownloadSliceState, record: DownloadRecord): DownloadSliceState {
  const key = downloadKey(record.id);
  return {
    ...state,
    data: { ...state.data, [key]: record },
    ids: [key, ...state.ids.filter(id => id !== key)],
  };
}

function update(
  state: DownloadSliceState,
  id: ContentId,
  change: Partial<DownloadRecord>,
): DownloadSliceState {
  const key = downloadKey(id);
  const record = state.data[key];
  const updated = record && patch(record, change);
  return updated === record || !updated
    ? state
    : { ...state, data: { ...state.data, [key]: updated } };
}

function remove(state: DownloadSliceState, id: ContentId): DownloadSliceState {
  const { [downloadKey(id)]: removed, ...data } = state.data;
  return removed ? { ...state, data, ids: state.ids.filter(key => key in data) } : state;
}

export function downloadReducer(
  state: DownloadSliceState = downloadInitialState,
  action: AppAction,
): DownloadSliceState {
  const { type, payload } = action as ActionOf<typeof DownloadActions>;
  switch (type) {
    case Types.FETCH_REQUEST:
      return patch(state, { isFetching: true });
    case Types.FETCH_SUCCESS:
      return storeAll(payload);
    case Types.FETCH_FAILURE:
      return patch(state, { isFetching: false, hasFailed: true });
    case Types.ADD_ITEM:
      return addFirst(state, payload);
    case Types.UPDATE_ITEM: {
      const change = payload;
      return update(state, change.id, change);
    }
    case Types.DELETE_ITEM_PREPARE:
      return update(state, payload, { isDeleting: true });
    case Types.DELETE_ITEM_FAILURE:
      return update(state, payload, { isDeleting: false });
    case Types.DELETE_ITEM:
      return remove(state, payload);
    default:
      return state;
  }
}
