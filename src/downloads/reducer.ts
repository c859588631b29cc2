import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { patch } from '#/lib/patch';
import type { DownloadActions } from './actions';
import { DownloadActionTypes as Types } from './actions';
import type { DownloadRecord, DownloadSliceState } from './types';

const downloadInitialState: DownloadSliceState = { data: {}, ids: [], isFetching: false };

/** Same key as the video's content item. */
export const downloadKey = (id: ContentId): string => contentKey(EContentType.VOD, id);

function storeAll(state: DownloadSliceState, records: DownloadRecord[]): DownloadSliceState {
  const entries = records.map(record => [downloadKey(record.id), record] as const);
  const ids = entries.map(([key]) => key);
  return { ...state, ids, data: Object.fromEntries(entries), isFetching: false };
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
      return storeAll(state, payload);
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
