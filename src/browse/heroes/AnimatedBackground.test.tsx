import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Dimensions, StyleSheet, Text, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { AnimatedBackground } from './AnimatedBackground';
import { AnimatedHeroState } from './AnimatedHeroState';
import type { LiteVideo } from './LiteVideo';

type Player = ComponentProps<typeof LiteVideo>;
let video: Player;
function MockLiteVideo(props: Player) {
  video = props;
  return <Text>Player</Text>;
}
jest.mock('./LiteVideo', () => ({ LiteVideo: (props: Player) => <MockLiteVideo {...props} /> }));
const logError = jest.spyOn(LoggerService, 'logError').mockReturnValue();

const DELAY = 2000;
const LIMIT = 60_000;

const hasPlayer = () => screen.queryByText('Player') !== null;
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const emit = (report: (player: Player) => void) => act(() => report(video));
const begin = () => {
  wait(DELAY);
  reach('LOADED');
};
const reach = (state: 'LOADED' | 'ENDED') =>
  emit(({ onPlayerStateChanged }) => onPlayerStateChanged?.({ state }));
const play = (currentPosition: number) =>
  emit(({ onPlaybackPositionChanged }) =>
    onPlaybackPositionChanged?.({ currentPosition, viewingContext: {} }),
  );

function open(props: { entityType?: string; isFullScreenAllowed?: boolean } = {}) {
  const fireFullScreen = jest.fn();
  render(
    <AnimatedBackground
      entityId={7}
      entityType="VOD"
      fireFullScreen={fireFullScreen}
      height={500}
      isFullScreenAllowed={false}
      renderGradients={() => null}
      {...props}
    />,
  );
  return fireFullScreen;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a preview starts after two seconds on screen and plays for a minute', () => {
  open();
  wait(DELAY - 1);
  expect(hasPlayer()).toBe(false);
  wait(1);
  expect(video.eventInfo).toEqual({ id: 7, type: 'VOD' });
  expect(AnimatedHeroState.isAnimatedHero(7)).toBe(false);

  reach('LOADED');
  play(20);
  expect(AnimatedHeroState.isPlaying(7)).toBe(true);
  wait(LIMIT - 1);
  expect(hasPlayer()).toBe(true);
  wait(1);
  expect(hasPlayer()).toBe(false);
  expect(AnimatedHeroState.isPlaying(7)).toBe(false);
  expect(AnimatedHeroState.getProgress(7)).toBe(20);
});

test('never creates a player if the hero unmounts before the delay', () => {
  open();
  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
});

test('goes full screen at the time limit when that is allowed', () => {
  const fireFullScreen = open({ isFullScreenAllowed: true });
  begin();
  wait(LIMIT);
  expect(fireFullScreen).toHaveBeenCalledTimes(1);
  expect(hasPlayer()).toBe(true);
});

test('a live preview has no time limit', () => {
  open({ entityType: 'LIVE' });
  begin();
  wait(2 * LIMIT);
  expect(hasPlayer()).toBe(true);
});

test('resets the progress when the preview ends', () => {
  open();
  begin();
  play(50);
  reach('ENDED');
  expect(hasPlayer()).toBe(false);
  expect(AnimatedHeroState.getProgress(7)).toBe(0);
});

test.each<[string, (player: Player) => void]>([
  ['another video', player => player.onVideoChanged?.({ id: '8', isLive: false })],
  ['a stream that fails', player => player.onVideoError?.()],
  ['a report that fails', player => player.onBeaconError?.({ code: 500 })],
])('falls back to the image on %s', (_case, report) => {
  open();
  begin();
  emit(player => player.onVideoChanged?.({ id: '7', isLive: false }));
  expect(hasPlayer()).toBe(true);
  emit(report);
  expect(hasPlayer()).toBe(false);
});

test('logs only beacon errors', () => {
  expect(logError.mock.calls).toEqual([
    [{ message: 'AnimatedBackground:LiteVideo:BeaconError', payload: { code: 500 } }],
  ]);
});

test.each([360, 1366])('the preview covers the whole hero on a screen %s wide', width => {
  const window = { width, height: 1024, scale: 1, fontScale: 1 };
  const dimensions = jest.spyOn(Dimensions, 'get').mockReturnValue(window);
  open();
  begin();
  const sizes = screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style));
  const video = sizes.find(size => size?.height && size.width);
  expect(video?.width).toBeGreaterThanOrEqual(width);
  expect(video?.height).toBeGreaterThanOrEqual(500);
  dimensions.mockRestore();
});
