import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { PlayerStateActions } from '#/base/state/player/actions';
import { TestIDs } from '#/base/TestIDs';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigation } from '#/platform/navigation';
import type { ComponentListener } from '#/platform/navigation/types';
import { orientation } from '#/platform/orientation';
import { setupTestApp } from '#/testing/setupTestApp';
import { fakePlayer } from '#/testing/setupTestPlayer';
import { VideoActions } from '../video/actions';
import type { CurrentVideo } from '../video/types';
import { VideoEmbed, type VideoEmbedRef } from './VideoEmbed';

jest.mock('../controls/BuiltInPlayer', () => ({
  BuiltInPlayer: jest.requireActual('#/testing/setupTestPlayer').FakePlayer,
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = () => act(() => jest.advanceTimersByTimeAsync(500));

async function open() {
  const { render, store } = setupTestApp();
  Object.assign(fakePlayer, { commands: [], mounts: 0 });
  jest.spyOn(orientation, 'addListener').mockReturnValue({ remove: () => {} });
  let page: ComponentListener = {};
  jest.spyOn(navigation, 'bindComponent').mockImplementation((_id, listener) => {
    page = listener;
    return { remove: () => {} };
  });
  const ref = createRef<VideoEmbedRef>();
  render(<VideoEmbed componentId="page" id={7} ref={ref} type="LIVE" />);
  await wait();
  const event = { componentId: 'page', componentName: 'home' };
  return {
    store,
    ref,
    getLoaded: () =>
      fakePlayer.commands.flatMap(([name, record]) =>
        name === 'load' ? [(record as { source: { id: string } }).source.id] : [],
      ),
    hide: () => act(() => page.componentDidDisappear?.(event)),
    show: () => act(() => page.componentDidAppear?.(event)),
  };
}

it('plays the requested content inline, reusing one player', async () => {
  const { getLoaded, ref, store } = await open();
  act(() => ref.current?.play({ id: 7, type: 'LIVE', thumbnailUrl: 'https://cdn.example/7.jpg' }));
  await wait();
  expect(getLoaded()).toEqual(['7']);

  // A seek in the overlay player must not affect it.
  const other = { id: 5, type: 'VOD', sessionId: 1, time: 1 } as CurrentVideo;
  act(() => void store.dispatch(VideoActions.setCurrentVideo(other)));
  act(() => void store.dispatch(VideoActions.seekTo(30)));
  act(() => ref.current?.play({ id: 8, type: 'LIVE' }));
  await wait();
  expect(getLoaded()).toEqual(['7', '8']);
  expect(fakePlayer.mounts).toBe(1);
  expect(fakePlayer.commands.map(([name]) => name)).toEqual(['load', 'unload', 'load']);
});

it('stops while its page is hidden or another player is active', async () => {
  const { getLoaded, hide, show, store } = await open();
  hide();
  expect(screen.getByTestId(TestIDs.LOADER)).toBeTruthy();
  show();
  await wait();
  expect(getLoaded()).toEqual(['7', '7']);
  act(() => void store.dispatch(PlayerStateActions.setPlayerActive(true)));
  await wait();
  expect(screen.queryByLabelText('Video')).toBeNull();
});

it.each([
  ['the root page of a tab', true],
  ['another page', false],
])('shows the bottom tabs after full screen only on %s', async (_page, hasTabs) => {
  jest.spyOn(NavigationState, 'isBottomTabComponentId').mockReturnValue(hasTabs);
  const merge = jest.spyOn(NavigationWrapper, 'mergeOptions').mockReturnValue();
  await open();
  const toggleFullScreen = async () => {
    merge.mockClear();
    act(() => fakePlayer.props?.onNativeEvent('topFullScreenButtonTappedEvent', { data: '{}' }));
    await wait();
    return merge.mock.calls.flatMap(([, { bottomTabs }]) => bottomTabs?.visible ?? []);
  };
  expect(await toggleFullScreen()).toEqual([false]);
  expect(await toggleFullScreen()).toEqual([hasTabs]);
});
