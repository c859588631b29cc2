import { createAction } from '#/base/createAction';
import type { ContentId } from '#/content/types';
import type { DownloadRecord } from './types';

export const DownloadActionTypes = {
  FETCH_REQUEST: '[Download] FETCH_REQUEST',
  FETCH_SUCCESS: '[Download] FETCH_SUCCESS',
  FETCH_FAILURE: '[Download] FETCH_FAILURE',
  ADD_ITEM: '[Download] ADD_ITEM',
  UPDATE_ITEM: '[Download] UPDATE_ITEM',
  DELETE_ITEM_PREPARE: '[Download] DELETE_ITEM_PREPARE',
  DELETE_ITEM_FAILURE: '[Download] DELETE_ITEM_FAILURE',
  DELETE_ITEM: '[Download] DELETE_ITEM',
} as const;

export type DownloadChange = Pick<DownloadRecord, 'id'> &
  Partial<Pick<DownloadRecord, 'downloadState' | 'progress'>>;

export const DownloadActions = {
  fetchRequest: () => createAction(DownloadActionTypes.FETCH_REQUEST),
  fetchSuccess: (records: DownloadRecord[]) =>
    createAction(DownloadActionTypes.FETCH_SUCCESS, records),
  fetchFailure: () => createAction(DownloadActionTypes.FETCH_FAILURE),
  addItem: (record: DownloadRecord) => createAction(DownloadActionTypes.ADD_ITEM, record),
  updateItem: (change: DownloadChange) => createAction(DownloadActionTypes.UPDATE_ITEM, change),
  deleteItemPrepare: (id: ContentId) => createAction(DownloadActionTypes.DELETE_ITEM_PREPARE, id),
  deleteItemFailure: (id: ContentId) => createAction(DownloadActionTypes.DELETE_ITEM_FAILURE, id),
  deleteItem: (id: ContentId) => createAction(DownloadActionTypes.DELETE_ITEM, id),
};
