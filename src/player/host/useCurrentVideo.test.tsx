import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { setupTestApp } from '#/testing/setupTestApp';
import { takeVideo } from '../engine/prefetchVideo';
import { resolveVideo } from '../engine/resolveVideo';
import { VideoActions } from '../video/actions';
import { useCurrentVideo } from './useCurrentVideo';

jest.mock('../engine/resolveVideo', () => ({ resolveVideo: jest.fn() }));

const QUERY = { id: '7', isLive: false };

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(resolveVideo).mockReset().mockRejectedValue(new Error('offline'));
  AdsMacroHeaders.adsMacroHeaders = undefined;
});
afterEach(() => jest.useRealTimers());

function open(request: Partial<VideoRequest> = {}) {
  const { store } = setupTestApp();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(useCurrentVideo, { wrapper });
  act(() => navigateToVideo('home', { id: 7, type: 'VOD', ...request }));
  return { result, close: () => act(() => void store.dispatch(VideoActions.resetCurrentVideo())) };
}

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** Loads a video as a playback does, and returns whether that needed a new request. */
async function requestsAgain(...args: Parameters<typeof takeVideo>): Promise<boolean> {
  jest.mocked(resolveVideo).mockClear();
  await expect(takeVideo(...args)).rejects.toThrow('offline');
  return jest.mocked(resolveVideo).mock.calls.length > 0;
}

it('requests the stream before the player renders, and hands it over once', async () => {
  const { result } = open();
  expect(resolveVideo).toHaveBeenCalledTimes(1);
  expect(result.current).toBeUndefined();
  await wait(0);
  expect(result.current?.id).toBe(7);

  expect(await requestsAgain({ ...QUERY, id: '8' })).toBe(true);
  expect(await requestsAgain({ ...QUERY, isLive: true })).toBe(true);
  expect(await requestsAgain({ ...QUERY, preferDownloaded: true })).toBe(true);
  expect(await requestsAgain(QUERY, { 'CM-DVC-DNT': '1' })).toBe(true);
  expect(await requestsAgain(QUERY)).toBe(false);
  expect(await requestsAgain(QUERY)).toBe(true);
});

it('drops a stream that the player did not take in time', async () => {
  open();
  await wait(1000);
  expect(await requestsAgain(QUERY)).toBe(true);
});

it('neither opens nor keeps a video that was withdrawn', async () => {
  const { close, result } = open();
  close();
  await wait(0);
  expect(result.current).toBeUndefined();
  expect(await requestsAgain(QUERY)).toBe(true);
});

it.each([
  ['a live event', { type: 'LIVE' }, undefined],
  ['a download', { shouldPlayOffline: true }, undefined],
  ['a video with ads', {}, { 'CM-DVC-DNT': '1' }],
])('opens %s at once, without a prefetch', (_name, request, headers) => {
  AdsMacroHeaders.adsMacroHeaders = headers;
  expect(open(request).result.current?.id).toBe(7);
  expect(resolveVideo).not.toHaveBeenCalled();
});
