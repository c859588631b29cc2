import { call } from 'redux-saga/effects';
import { watchLatest } from '#/base/watchers';
import { AccountActionTypes } from '#/profiles/account/creators';
import { DownloadManager } from './DownloadManager';

/** A parental control change purges the slice, but the downloads are still on the device. */
function* handleParentalControlChange() {
  yield call(DownloadManager.getAllDownloads);
}

export const downloadSagas = [
  watchLatest(AccountActionTypes.UPDATE_PARENTAL_CONTROL_SUCCESS, handleParentalControlChange),
];
