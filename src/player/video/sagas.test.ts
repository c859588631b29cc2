import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { contentReducer } from '#/content/reducer';
import { contentSagas } from '#/content/sagas';
import type { ContentItem } from '#/content/types';
import { transport } from '#/platform/transport';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestStore } from '#/testing/setupTestStore';
import { STREAM_HEAD_START_MS } from '../config/vocabulary';
import { liveAnnotationReducer } from '../liveAnnotation/reducer';
import { liveAnnotationSagas } from '../liveAnnotation/sagas';
import { upNextReducer } from '../upNext/reducer';
import { upNextSagas } from '../upNext/sagas';
import { VideoActions } from './actions';
import { sharePlaybackData } from './playbackData';
import { videoReducer } from './reducer';
import { videoSagas } from './sagas';
import { VideoSelectors } from './selectors';
import { VideoError, type VideoSessionRequest } from './types';

jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));

const slices = {
  content: contentReducer,
  liveAnnotation: liveAnnotationReducer,
  upNext: upNextReducer,
  video: videoReducer,
};
const sagas = [...contentSagas, ...liveAnnotationSagas, ...upNextSagas, ...videoSagas];
const base = 'https://service.example/api';

/** Mocks API responses by path; any other path returns 404. */
function open(responses: Record<string, unknown>) {
  const test = setupTestStore(slices, sagas);
  const requested: string[] = [];
  const response = async (url: string) => {
    const path = url.replace(base, '');
    requested.push(path);
    if (!responses[path]) throw { status: 404 };
    return { parsedData: responses[path] };
  };
  test.get.mockImplementation(response);
  test.post.mockImplementation(response);
  Object.assign(DependencyManager.instance?.httpService ?? {}, { fetch: response });
  jest
    .mocked(transport)
    .mockImplementation(async url => ({ text: async () => String(responses[url]) }) as never);
  const getSession = () => VideoSelectors.getVideoSession(test.getState(), 7);
  return { ...test, requested, getSession };
}

const request = (fields: Partial<VideoSessionRequest> = {}): VideoSessionRequest => ({
  sessionId: 7,
  videoId: 5,
  videoType: 'VOD',
  apiVersion: 'V4',
  ...fields,
});
const hls = [{ url: 'https://cdn.example/5.m3u8' }];
const granted = { id: 5, type: 'VOD', accessLevel: 'GRANTED' };
const byManifest = { apiVersion: 'V5', mediaCapabilities: { mediaCapabilities: [] } };
const tomorrow = Date.now() + 86_400_000;

it('loads a video without a manifest, with its chapters and adjacent videos', async () => {
  const files = { titles: 'https://cdn.example/titles', thumbnails: 'https://cdn.example/images' };
  const test = open({
    '/vod/5': { ...granted, playerUrlCallback: 'https://play.example/5' },
    'https://play.example/5': { hls, annotations: files },
    '/v4/vod/5/adjacent': { followingVods: [{ id: 6, type: 'VOD', title: 'Next' }] },
    [files.titles]: 'WEBVTT\n\n01:01.999 --> 01:05.000\nRound 1 &amp; 2\nmore',
    [files.thumbnails]: 'WEBVTT\n\n1\n00:01:01.999 --> 00:01:05.000 align:start\nhttps://cdn/1.jpg',
  });
  await test.dispatch(
    VideoActions.createVideoSessionRequest(request({ shouldFetchUpNext: true, resumePosition: 9 })),
  );
  expect(test.requested).toEqual(['/vod/5', 'https://play.example/5', '/v4/vod/5/adjacent']);
  expect(test.getSession()).toMatchObject({
    isFetching: false,
    resumePosition: 9,
    video: { hls },
    annotations: [{ position: 61, name: 'Round 1 & 2', thumbnail: 'https://cdn/1.jpg' }],
  });
  expect(test.getState().upNext[7]?.followingIds).toEqual(['VOD.6']);
});

it.each([
  ['always requests a fresh stream URL for a live event, with DVR enabled', false],
  ['shares only the streams of a live event with the player', true],
])('%s', async (_case, isShared) => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const url = 'https://play.example/5?token=1';
  const test = open({
    '/event/5': { ...granted, type: 'LIVE', live: true, playerUrlCallback: 'https://old.example' },
    '/stream/event/5': { playerUrlCallback: url },
    [`${url}&dvr=true`]: {
      hlsUrl: 'https://cdn.example/live.m3u8',
      annotations: { json: 'https://data.example/match', metadata: { homeTeam: 'A' } },
    },
    'https://data.example/match': { annotations: [{ metadata: { type: 'GOAL' } }] },
  });
  if (isShared) {
    const { parsedData: response } = await test.get(`${url}&dvr=true`);
    const record = { ...granted, type: 'LIVE', live: false } as ContentItem;
    sharePlaybackData('LIVE.5', Promise.resolve({ record, response }));
    test.requested.length = 0;
  }
  await test.dispatch(VideoActions.createVideoSessionRequest(request({ videoType: 'LIVE_EVENT' })));
  await jest.advanceTimersByTimeAsync(STREAM_HEAD_START_MS);
  expect(test.requested).toEqual([
    '/event/5',
    ...(isShared ? [] : ['/stream/event/5', `${url}&dvr=true`]),
    'https://data.example/match',
  ]);
  expect(test.getSession()?.video?.live).toBe(true);
  expect(test.getSession()?.streamInfo?.hls).toEqual([{ url: 'https://cdn.example/live.m3u8' }]);
  expect(test.getSession()?.annotations).toBeUndefined();
  expect(test.getState().liveAnnotation.sessions[7]).toMatchObject({ homeTeam: 'A' });
  jest.useRealTimers();
});

it('reads everything from the manifest when the realm uses one', async () => {
  const streams = [
    { protocol: 'HLS', url: 'https://cdn.example/old.m3u8' },
    { protocol: 'HLS', url: 'https://cdn.example/5.m3u8', subtitles: [{ lang: 'en' }, {}] },
    { protocol: 'SMOOTH', url: 'https://cdn.example/5.ism' },
  ];
  const test = open({ '/v5/manifest/video/5': { ...granted, duration: 90, streams } });
  await test.dispatch(VideoActions.createVideoSessionRequest(request(byManifest)));
  expect(test.requested).toEqual(['/v5/manifest/video/5']);
  expect(test.getSession()?.streamInfo).toEqual({
    hls: [{ url: 'https://cdn.example/5.m3u8', subtitles: [{ language: 'en' }, { language: '' }] }],
    legacy: { duration: 90, eventId: 5 },
  });
});

const future = { type: 'LIVE', live: false, startDate: tomorrow };
it.each<[string, object | undefined, Partial<VideoSessionRequest>, unknown, unknown]>([
  ['no access', { accessLevel: 'GRANTED_ON_SIGN_IN' }, {}, VideoError.NO_ACCESS, 0],
  ['no record', undefined, {}, VideoError.NO_ACCESS, VideoError.NO_ACCESS],
  ['no streams', {}, {}, VideoError.NO_HLS_URL, VideoError.NO_HLS_URL],
  ['an event to come', future, { videoType: 'LIVE' }, undefined, VideoError.NO_HLS_URL],
])('ends with %s', async (_case, record, fields, error, errorOfReload) => {
  const response = record && { ...granted, ...record };
  const test = open({ '/vod/5': response, '/event/5': response });
  await test.dispatch(VideoActions.createVideoSessionRequest(request(fields)));
  expect(test.getSession()).toMatchObject({ isFetching: false });
  expect(test.getSession()?.error).toBe(error);

  await test.dispatch(VideoActions.reloadVideoSessionRequest({ sessionId: 7, apiVersion: 'V4' }));
  expect(test.getSession()).toMatchObject({ isFetching: false, error: errorOfReload });
});

it('uses what the player has fetched, but not for an event with the same id', async () => {
  const test = open({});
  const record = { ...granted, title: 'Final' } as ContentItem;
  sharePlaybackData('VOD.5', Promise.resolve({ record, response: { hls } }));
  await test.dispatch(VideoActions.createVideoSessionRequest(request({ videoType: 'LIVE' })));
  expect(test.getSession()?.video?.title).not.toBe('Final');
  test.requested.length = 0;
  await test.dispatch(VideoActions.createVideoSessionRequest(request()));
  expect(test.requested).toEqual([]);
  expect(test.getSession()).toMatchObject({ isFetching: false, video: { title: 'Final', hls } });
});

it('repeats a request that failed for lack of a connection', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const test = open({ '/v5/manifest/video/5': { ...granted, streams: [{ protocol: 'HLS' }] } });
  const lost = { response: new Error(NETWORK_REQUEST_FAILED) };
  for (let attempt = 0; attempt < 3; attempt += 1) test.post.mockRejectedValueOnce(lost);
  await test.dispatch(VideoActions.createVideoSessionRequest(request(byManifest)));
  await jest.advanceTimersByTimeAsync(1000);
  expect(test.getSession()?.isFetching).toBe(true);
  await jest.advanceTimersByTimeAsync(2000);
  expect(test.getSession()?.error).toBe(lost);
  await jest.advanceTimersByTimeAsync(5000);
  expect(test.getSession()?.error).toBeUndefined();
  jest.useRealTimers();
});

it('exposes the error of a failed request', async () => {
  const test = open({});
  await test.dispatch(VideoActions.createVideoSessionRequest(request(byManifest)));
  expect(test.getSession()?.error).toEqual({ status: 404 });
});

it('reloads the streams of an event that has since started, in the same session', async () => {
  const event: Record<string, unknown> = { ...granted, ...future };
  const test = open({ '/v5/manifest/event/5': event });
  const requested = request({ ...byManifest, videoType: 'LIVE', seasonId: 3 });
  await test.dispatch(VideoActions.createVideoSessionRequest(requested));
  expect(test.getSession()?.error).toBeUndefined();

  event.live = true;
  event.streams = [{ protocol: 'HLS', url: 'https://cdn.example/live.m3u8' }];
  await test.dispatch(VideoActions.reloadVideoSessionRequest({ sessionId: 7, ...byManifest }));
  expect(test.getSession()).toMatchObject({
    identifier: { seasonId: 3 },
    video: { live: true },
    streamInfo: { hls: [{ url: 'https://cdn.example/live.m3u8' }] },
  });
});

it('prefers the fresh access level over a record stored before sign-in', async () => {
  const test = open({ '/v5/manifest/video/5': { ...granted, streams: [{ protocol: 'HLS' }] } });
  const stored = { ...granted, accessLevel: 'GRANTED_ON_SIGN_IN', favourite: true };
  await test.dispatch({ type: '[Content] FETCH_CONTENT_BY_ID_SUCCESS', payload: stored });
  await test.dispatch(VideoActions.createVideoSessionRequest(request(byManifest)));
  expect(test.getSession()?.video).toMatchObject({ accessLevel: 'GRANTED', favourite: true });
});

it('switches to the next video while a request for the previous one is in flight', async () => {
  const next = { ...granted, id: 6, streams: [{ protocol: 'HLS' }] };
  const test = open({ '/v5/manifest/video/6': next });
  let respondLate = (_response: unknown) => {};
  const late = new Promise(resolve => {
    respondLate = resolve;
  });
  test.post.mockReturnValueOnce(late);
  await test.dispatch(VideoActions.createVideoSessionRequest(request(byManifest)));
  const moved = request({ ...byManifest, videoId: 6 });
  await test.dispatch(VideoActions.updateVideoSessionRequest(moved));
  respondLate({ parsedData: { ...granted, streams: [{ protocol: 'HLS' }] } });
  await test.dispatch({ type: 'later' });
  expect(test.getSession()).toMatchObject({ isFetching: false, video: { id: 6 } });
});
