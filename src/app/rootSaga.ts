import { all, call, race, take } from 'redux-saga/effects';
import { contentSagas } from '#/content/sagas';
import { liveEventSagas } from '#/flows/liveEvent/sagas';
import { menuSagas } from '#/flows/menu/sagas';
import { newsItemSagas } from '#/flows/newsItem/sagas';
import { popularSagas } from '#/flows/popular/sagas';
import { PromoSagas } from '#/flows/promo/sagas';
import { seasonSagas } from '#/flows/season/sagas';
import { seriesSagas } from '#/flows/series/sagas';
import { textSagas } from '#/flows/text/sagas';
import { upcomingSagas } from '#/flows/upcoming/sagas';
import { watchlistSagas } from '#/lists/watchlist/sagas';
import { liveAnnotationSagas } from '#/player/liveAnnotation/sagas';
import { upNextSagas } from '#/player/upNext/sagas';
import { videoSagas } from '#/player/video/sagas';
import { accountSagas } from '#/profiles/account/sagas';
import { userProfileSagas } from '#/profiles/userProfile/sagas';
import { authenticationSagas } from '#/session/authentication/sagas';
import { partitionsSagas } from '#/session/partitions/sagas';
import { E2ESagas } from './e2eSagas';
import { isE2E } from './environment';
import { PURGES } from './rootReducer';
import type { Watcher } from './watchers';

/**
 * Content says what one user may watch and has watched. When the store is purged, the requests that
 * are still under way were made for somebody else: they end there, and the watchers listen anew.
 */
const ofOneUser = (watchers: Watcher[]): Watcher[] =>
  watchers.map(
    watcher =>
      function* () {
        while (true) yield race([call(watcher), take(PURGES)]);
      },
  );

/** One line for each domain. */
const watchers: Watcher[] = [
  ...PromoSagas,
  ...accountSagas,
  ...authenticationSagas,
  ...ofOneUser(contentSagas),
  ...ofOneUser(liveAnnotationSagas),
  ...ofOneUser(liveEventSagas),
  ...menuSagas,
  ...newsItemSagas,
  ...partitionsSagas,
  ...ofOneUser(popularSagas),
  ...ofOneUser(seasonSagas),
  ...ofOneUser(seriesSagas),
  ...textSagas,
  ...ofOneUser(upNextSagas),
  ...ofOneUser(upcomingSagas),
  ...userProfileSagas,
  ...ofOneUser(videoSagas),
  ...ofOneUser(watchlistSagas),
];

/** Starts all effect handlers with the store; they run for as long as the process. */
export default function* root(): Generator {
  const started = isE2E() ? [...watchers, ...E2ESagas] : watchers;
  yield all(started.map(watcher => call(watcher)));
}
