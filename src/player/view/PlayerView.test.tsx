import { act, render } from '@testing-library/react-native';
import { createRef, type Ref } from 'react';
import { transformPlayerConfig } from '../config/transformPlayerConfig';
import type { NativePlayerProps, NativePlayerRef } from './nativePlayer';
import { PlayerView, type PlayerViewRef } from './PlayerView';

const dispatchCommand = jest.fn();
let native: NativePlayerProps;
jest.mock('../controls/BuiltInPlayer', () => ({
  BuiltInPlayer: (props: NativePlayerProps) => MockPlayer(props),
}));

function MockPlayer(props: NativePlayerProps) {
  const { useImperativeHandle } = jest.requireActual('react');
  native = props;
  useImperativeHandle(props.ref as Ref<NativePlayerRef>, () => ({ dispatchCommand }));
  return null;
}

const source = { id: '7', isLive: false, beaconContext: { viewType: 'STANDARD' } } as const;

test('passes objects as JSON strings and omits undefined ones', () => {
  const ref = createRef<PlayerViewRef>();
  const playerConfig = transformPlayerConfig({});
  const { unmount } = render(<PlayerView playerConfig={playerConfig} ref={ref} />);
  expect(native.viewConfig).toBeUndefined();
  expect(native.playerConfig).toBe(JSON.stringify({ data: playerConfig }));

  const player = ref.current;
  player?.load({ source, autoPlay: true });
  player?.seekToPosition({ position: 5 });
  player?.pause();
  expect(dispatchCommand.mock.calls).toEqual([
    ['load', [JSON.stringify({ data: { source, autoPlay: true } })]],
    ['seekToPosition', ['{"data":{"position":5}}']],
    ['pause', []],
  ]);
  unmount();
  player?.play();
  expect(dispatchCommand).toHaveBeenCalledTimes(3);
});

test('delivers an event to its handler even if the previous one failed', () => {
  const onState = jest.fn().mockImplementationOnce(() => {
    throw new Error('broken');
  });
  const onClose = jest.fn();
  render(<PlayerView onCloseButtonTapEvent={onClose} onPlayerStateChangedEvent={onState} />);
  const send = (name: string, data?: string) => act(() => native.onNativeEvent(name, { data }));
  send('topPlayerStateChangedEvent', '{"state":"LOADING"}');
  send('topPlayerStateChangedEvent', '{"state":');
  send('topVideoChangedEvent', 'nobody listens');
  send('topPlayerStateChangedEvent', '{"state":"LOADED"}');
  send('topCloseButtonTapEvent');
  expect(onState.mock.calls).toEqual([[{ state: 'LOADING' }], [{ state: 'LOADED' }]]);
  expect(onClose.mock.calls).toEqual([[]]);
});
