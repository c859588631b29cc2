import { call, put } from 'redux-saga/effects';
import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import type { Action } from '#/base/createAction';
import { PURGES } from '#/base/purges';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActionTypes } from '#/base/state/app/actions';
import { watchEvery } from '#/base/watchers';
import { AnimatedHeroState } from '#/browse/heroes/AnimatedHeroState';
import { forgetRowScrollOffsets } from '#/browse/rows/rowPlaces';
import { forgetOfferedPromo } from '#/flows/promo/sagas';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { WidgetManager } from '#/navigation/widget/WidgetManager';
import { cast } from '#/platform/cast';
import { errorReporting } from '#/platform/errorReporting';
import { viewerChange } from '#/player/host/viewerChange';
import { forgetInterruptedVideo } from '#/player/screen/interruptedVideo';
import { forgetPlaybackData } from '#/player/video/playbackData';
import { engagementSession } from '#/plugins/engagement/engagementSession';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { clearClient } from '#/session/adobe/clientStore';
import { deviceStore } from '#/session/deviceStore';
import { UserSegmentManager } from '#/session/partitions/UserSegmentManager';
import { getViewer } from '#/session/viewer';
import { attempt } from '../attempt';

const remove = (key: string) => () => deviceStore().remove(key);

/** What is kept outside the store for one viewer: the next one must not inherit it. */
const VIEWER_CLEAN_UPS: (() => unknown)[] = [
  AdsMacroHeaders.forgetEnvelope,
  AnimatedHeroState.clear,
  () => viewerChange.emit(),
  () => cast.stopVideo?.(),
  engagementSession.end,
  forgetInterruptedVideo,
  forgetOfferedPromo,
  forgetPlaybackData,
  forgetRowScrollOffsets,
];

/** What all profiles of an account share. */
const ACCOUNT_CLEAN_UPS: (() => unknown)[] = [
  BatchdotcomService.unidentify,
  errorReporting.clearBreadcrumbs,
  PushNotificationManager.forgetUser,
  // A guest who signs in keeps the widget's events and stays connected.
  () => getViewer() && WidgetManager.setUpcomingEvents([]),
  () => getViewer() && cast.disconnect?.(),
  UserSegmentManager.clear,
  clearClient,
  remove(StorageKeys.ENHANCED_LOGGING_TIMESTAMP),
  remove(StorageKeys.LAST_APP_ENGAGEMENT_DATE),
  remove(StorageKeys.MISSING_INFORMATION_STATUS_DATA),
  remove(StorageKeys.PROFILE_LOCK),
];

const runAll = (cleanUps: (() => unknown)[]) =>
  Promise.all(cleanUps.map(cleanUp => attempt('purge', cleanUp)));

function* handlePurge({ type }: Action) {
  const isOtherAccount = type === AppActionTypes.PURGE;
  // A purge keeps the PIN, for the account's other profiles.
  if (isOtherAccount) yield put(UserProfileActions.clearState());
  // All at once: the store still has the previous user, but not for long.
  yield call(runAll, [...VIEWER_CLEAN_UPS, ...(isOtherAccount ? ACCOUNT_CLEAN_UPS : [])]);
}

export const purgeSagas = PURGES.map(type => watchEvery(type, handlePurge));
