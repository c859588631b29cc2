import { all, call } from 'redux-saga/effects';
import { isE2E } from '#/base/environment';
import { PURGES } from '#/base/purges';
import { ofOneUser, startAnewAfter, type Watcher } from '#/base/watchers';
import { ContentActionTypes } from '#/content/actions';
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

/** The language is part of an answer, too: records in the old one must not come after the switch. */
const contentWatchers = contentSagas.map(watcher =>
  startAnewAfter([...PURGES, ContentActionTypes.EMPTY], watcher),
);

/** One line for each domain. */
const watchers: Watcher[] = [
  ...PromoSagas.map(ofOneUser),
  ...accountSagas,
  ...authenticationSagas,
  ...contentWatchers,
  ...liveAnnotationSagas.map(ofOneUser),
  ...liveEventSagas.map(ofOneUser),
  ...menuSagas.map(ofOneUser),
  ...newsItemSagas,
  ...partitionsSagas,
  ...popularSagas.map(ofOneUser),
  ...seasonSagas.map(ofOneUser),
  ...seriesSagas.map(ofOneUser),
  ...textSagas,
  ...upNextSagas.map(ofOneUser),
  ...upcomingSagas.map(ofOneUser),
  ...userProfileSagas,
  ...videoSagas.map(ofOneUser),
  ...watchlistSagas.map(ofOneUser),
];

/** Starts all effect handlers with the store; they run for as long as the process. */
export default function* root(): Generator {
  const started = isE2E() ? [...watchers, ...E2ESagas] : watchers;
  yield all(started.map(watcher => call(watcher)));
}
