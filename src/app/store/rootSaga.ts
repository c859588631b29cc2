import { all, call } from 'redux-saga/effects';
import { athleteSagas } from '#/athletes/athlete/sagas';
import { fighterProfileSagas } from '#/athletes/fighterProfile/sagas';
import { isE2E } from '#/base/environment';
import { PURGES } from '#/base/purges';
import { cancelOnPurge, restartOn, type Watcher } from '#/base/watchers';
import { prefetchSagas } from '#/browse/sections/firstPage';
import { ContentActionTypes } from '#/content/actions';
import { contentSagas } from '#/content/sagas';
import { downloadSagas } from '#/downloads/sagas';
import { liveEventSagas } from '#/flows/liveEvent/sagas';
import { menuSagas } from '#/flows/menu/sagas';
import { newsItemSagas } from '#/flows/newsItem/sagas';
import { popularSagas } from '#/flows/popular/sagas';
import { PromoSagas } from '#/flows/promo/sagas';
import { seasonSagas } from '#/flows/season/sagas';
import { seriesSagas } from '#/flows/series/sagas';
import { textSagas } from '#/flows/text/sagas';
import { upcomingSagas } from '#/flows/upcoming/sagas';
import { epgSagas } from '#/guide/epg/sagas';
import { epgPlayerSagas } from '#/guide/epgPlayer/sagas';
import { externalEPGSagas } from '#/guide/external/sagas';
import { LanguageActionTypes } from '#/labels/language/actions';
import { searchSagas } from '#/lists/search/sagas';
import { watchlistSagas } from '#/lists/watchlist/sagas';
import { liveStatSagas } from '#/live/stats/sagas';
import { viewSagas } from '#/pages/view/sagas';
import { liveAnnotationSagas } from '#/player/liveAnnotation/sagas';
import { upNextSagas } from '#/player/upNext/sagas';
import { videoSagas } from '#/player/video/sagas';
import { accountSagas } from '#/profiles/account/sagas';
import { userProfileSagas } from '#/profiles/userProfile/sagas';
import { authenticationSagas } from '#/session/authentication/sagas';
import { partitionsSagas } from '#/session/partitions/sagas';
import { E2ESagas } from './e2eSagas';
import { purgeSagas } from './purgeSagas';

/**
 * Responses are localised, so content in the old language must not arrive after a language switch.
 */
const contentWatchers = contentSagas.map(watcher =>
  restartOn([...PURGES, ContentActionTypes.EMPTY], watcher),
);

/** Like `cancelOnPurge`, for the slices that a language switch resets. */
const cancelOnNewLanguage = (watcher: Watcher): Watcher =>
  restartOn([...PURGES, LanguageActionTypes.SET_APP_LOCALE], watcher);

/** One entry per domain. */
const watchers: Watcher[] = [
  ...PromoSagas.map(cancelOnPurge),
  ...accountSagas,
  ...athleteSagas.map(cancelOnPurge),
  ...authenticationSagas,
  ...contentWatchers,
  ...downloadSagas,
  ...fighterProfileSagas.map(cancelOnPurge),
  ...epgPlayerSagas.map(cancelOnNewLanguage),
  ...epgSagas.map(cancelOnNewLanguage),
  ...externalEPGSagas.map(cancelOnNewLanguage),
  ...liveAnnotationSagas.map(cancelOnPurge),
  ...liveEventSagas.map(cancelOnPurge),
  ...liveStatSagas.map(cancelOnPurge),
  ...menuSagas.map(cancelOnPurge),
  ...newsItemSagas.map(cancelOnPurge),
  ...partitionsSagas,
  ...popularSagas.map(cancelOnPurge),
  ...prefetchSagas,
  ...purgeSagas,
  ...searchSagas.map(cancelOnPurge),
  ...seasonSagas.map(cancelOnPurge),
  ...seriesSagas.map(cancelOnNewLanguage),
  ...textSagas,
  ...upNextSagas.map(cancelOnPurge),
  ...upcomingSagas.map(cancelOnPurge),
  ...userProfileSagas,
  ...videoSagas.map(cancelOnPurge),
  ...viewSagas.map(cancelOnPurge),
  ...watchlistSagas.map(cancelOnPurge),
];

/** Starts all sagas with the store. They run for the lifetime of the app. */
export default function* root(): Generator {
  const started = isE2E() ? [...watchers, ...E2ESagas] : watchers;
  yield all(started.map(watcher => call(watcher)));
}
