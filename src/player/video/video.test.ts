import { combineReducers, legacy_createStore, type Reducer } from 'redux';
import { lateImports } from '#/base/lateImports';
import type { AppStore, RootState } from '#/base/store';
import { contentReducer } from '#/content/reducer';
import { liveEventReducer } from '#/flows/liveEvent/reducer';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { seasonReducer } from '#/flows/season/reducer';
import { watchlistReducer } from '#/lists/watchlist/reducer';
import { VideoActions } from './actions';
import { videoReducer } from './reducer';
import { VideoSelectors } from './selectors';
import { type CurrentVideo, RelatedVideoSource, type SessionVideo, VideoError } from './types';

const slices = {
  content: contentReducer,
  liveEvent: liveEventReducer,
  season: seasonReducer,
  video: videoReducer,
  watchlist: watchlistReducer,
};

function open(records: { id: number; type: string; accessLevel?: string }[] = []) {
  const content = contentReducer(undefined, { type: 'start' });
  const contents = Object.fromEntries(records.map(item => [`${item.type}.${item.id}`, item]));
  const state = { content: { ...content, contents } };
  return legacy_createStore(
    combineReducers(slices) as Reducer<unknown>,
    state,
  ) as unknown as AppStore;
}

const request = { sessionId: 7, videoId: 42, videoType: 'VOD' };
const video = { id: 42, type: 'VOD', title: 'Final' } as SessionVideo;
const hls = [{ url: 'https://cdn.example/final.m3u8' }];

it('takes a session through request, failure and reload until it has streams', () => {
  const store = open([{ id: 42, type: 'VOD', accessLevel: 'DENIED' }]);
  const view = () => VideoSelectors.getVideoSession(store.getState(), 7);
  expect(view()).toBeUndefined();

  store.dispatch(VideoActions.createVideoSessionRequest(request));
  expect(view()).toMatchObject({ isFetching: true, identifier: request });
  const failure = { sessionId: 7, error: VideoError.NO_ACCESS };
  store.dispatch(VideoActions.createVideoSessionFailure(failure));
  expect(view()).toMatchObject({ isFetching: false, error: 0, video: { accessLevel: 'DENIED' } });

  const success = { sessionId: 7, video, streamInfo: { hls }, annotations: [], resumePosition: 90 };
  store.dispatch(VideoActions.createVideoSessionSuccess(success));
  expect(view()).toMatchObject({ video: { title: 'Final', hls }, resumePosition: 90 });
  expect(view()?.error).toBeUndefined();

  store.dispatch(VideoActions.reloadVideoSessionRequest({ sessionId: 7 }));
  expect(view()).toMatchObject({ isFetching: true, resumePosition: 90, streamInfo: undefined });
  store.dispatch(VideoActions.reloadVideoSessionSuccess({ sessionId: 7, video }));
  expect(view()).toMatchObject({ isFetching: false, video: { title: 'Final' } });
  expect(view()?.streamInfo).toBeUndefined();
  expect(view()).toBe(view());
});

it('seeks only while a video is open', () => {
  const store = open();
  const before = store.getState().video;
  store.dispatch(VideoActions.seekTo(30));
  expect(store.getState().video).toBe(before);

  const current = { id: 42, type: 'VOD', sessionId: 7, time: 0 } as CurrentVideo;
  store.dispatch(VideoActions.setCurrentVideo(current));
  store.dispatch(VideoActions.seekTo(30));
  expect(store.getState().video.currentVideo).toEqual({ ...current, seekPosition: 30 });
  store.dispatch(VideoActions.seekTo(null));
  expect(store.getState().video.currentVideo?.seekPosition).toBeNull();
  store.dispatch(VideoActions.resetCurrentVideo());
  expect(store.getState().video).toEqual(before);
});

it('returns related videos from the source list, falling back to live events', () => {
  const live = { id: 1, type: 'LIVE' };
  const store = open();
  const state = store.getState();
  const season = { id: 5, episodes: [video, { id: 43, type: 'VOD' }] };
  const liveEvent = { ...LiveEventSelectors.getState(state), ids: ['LIVE.1'] };
  const full = {
    ...state,
    content: { ...state.content, contents: { 'LIVE.1': live } },
    liveEvent,
    season: { ...state.season, data: { 5: season }, ids: [5] },
  } as unknown as RootState;
  Object.assign(lateImports, { LiveEventSelectors });

  const getRelated = VideoSelectors.makeGetRelatedVideos();
  const idsOf = (type: RelatedVideoSource | undefined, id: number | string) =>
    getRelated(full, type, id, 42).map(item => item.id);
  expect(idsOf(RelatedVideoSource.SEASON, 5)).toEqual([43]);
  expect(idsOf(RelatedVideoSource.SEASON, 6)).toEqual([1]);
  expect(idsOf(RelatedVideoSource.WATCHLIST, 9)).toEqual([1]);
  expect(idsOf(RelatedVideoSource.PLAYLIST, 9)).toEqual([1]);
  expect(idsOf(undefined, 5)).toEqual([]);
  expect(getRelated(full, 'SEASON', 5, 42)).toBe(getRelated(full, 'SEASON', 5, 42));
});
