import { act, createRef, useState } from 'react';
import { Provider } from 'react-redux';
import { renderInPage } from '#/testing/renderInPage';
import { setupTestApp } from '#/testing/setupTestApp';
import { transformViewConfig } from '../config/transformViewConfig';
import { resolveVideo } from '../engine/resolveVideo';
import { PlayerView, type PlayerViewRef } from '../view/PlayerView';
import { RNPlayerViewDisplayType } from '../view/vocabulary';

jest.mock('react-native-reanimated', () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require('react-native-reanimated/mock');
});
jest.mock('#/platform/errorReporting', () => ({ errorReporting: {} }));
jest.mock('#/platform/player/view/hlsLibrary', () => ({ loadHls: () => new Promise(() => {}) }));
jest.mock('../engine/resolveVideo', () => ({ resolveVideo: jest.fn() }));

const { store } = setupTestApp();
const ref = createRef<PlayerViewRef>();
let setDisplayType: (displayType: RNPlayerViewDisplayType) => void;

function Page() {
  const [displayType, set] = useState<RNPlayerViewDisplayType>(RNPlayerViewDisplayType.MAX);
  setDisplayType = set;
  return (
    <Provider store={store}>
      <PlayerView ref={ref} viewConfig={transformViewConfig({ displayType })} />
    </Provider>
  );
}

test('reuses one container across videos and layouts, and leaves no video element on unmount', async () => {
  const { prototype } = HTMLMediaElement;
  jest.spyOn(prototype, 'pause').mockReturnValue();
  jest.spyOn(prototype, 'load').mockReturnValue();
  Object.defineProperty(prototype, 'textTracks', { value: new EventTarget() });
  jest.mocked(resolveVideo).mockImplementation(async ({ id }) => ({
    record: { id, type: 'VOD' },
    url: `https://streams.test/${id}`,
    subtitles: [],
  }));
  renderInPage(Page);

  for (const id of ['1', '2', '3']) {
    const source = { id, isLive: false, beaconContext: { viewType: 'STANDARD' } } as const;
    await act(async () => ref.current?.load({ source, autoPlay: true }));
    expect(document.querySelectorAll('video')).toHaveLength(1);
  }
  const image = document.querySelector('video');
  for (const displayType of Object.values(RNPlayerViewDisplayType)) {
    act(() => setDisplayType(displayType));
    expect(document.querySelector('video')).toBe(image);
  }
  act(() => ref.current?.unload());
  expect(document.querySelector('video')).toBeNull();
});
