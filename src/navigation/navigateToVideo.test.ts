import { dispatch, store } from '#/base/store';
import { VideoActions } from '#/player/video/actions';
import type { SessionVideo } from '#/player/video/types';
import { setupTestNavigation } from '#/testing/setupTestNavigation';
import { NavigationState } from './NavigationState';
import { navigateToVideo, type VideoRequest } from './navigateToVideo';

async function openWithVideo() {
  await setupTestNavigation();
  navigateToVideo('home', { id: '42', type: 'VOD', resumePosition: 90 });
  const { sessionId } = store.getState().video.currentVideo ?? { sessionId: 0 };
  const video = { id: 42, type: 'VOD' } as SessionVideo;
  dispatch(VideoActions.createVideoSessionSuccess({ sessionId, video }));
  return sessionId;
}
const getCurrent = () => store.getState().video.currentVideo;

it('passes the request to the player', async () => {
  const sessionId = await openWithVideo();
  expect(getCurrent()).toMatchObject({ id: 42, type: 'VOD', resumePosition: 90, sessionId });
  expect(getCurrent()?.time).toBeGreaterThan(0);
});

it.each<[string, VideoRequest, boolean]>([
  ['the same video', { id: 42 }, true],
  ['another video', { id: 43 }, false],
  ['another programme of its channel', { id: 42, programmeId: 1 }, false],
])('opens %s', async (_case, request, staysInSession) => {
  const sessionId = await openWithVideo();
  navigateToVideo('home', request);
  expect(getCurrent()?.sessionId === sessionId).toBe(staysInSession);
  expect(NavigationState.currentVideoSessionId).toBe(getCurrent()?.sessionId);
});

it('starts a new session if something else has played since', async () => {
  const sessionId = await openWithVideo();
  NavigationState.generateSessionId();
  navigateToVideo('home', { id: 42 });
  expect(getCurrent()?.sessionId).not.toBe(sessionId);
});
