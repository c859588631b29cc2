import { call } from 'redux-saga/effects';
import { PURGES } from '#/base/purges';
import { watchLatest } from '#/base/watchers';
import { engagementSession } from './engagement/engagementSession';

/** The next user must not chat and vote as the previous one. */
function* handlePurge() {
  yield call(engagementSession.end);
}

export const pluginsSagas = [watchLatest(PURGES, handlePurge)];
