import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { TestIDs } from '#/app/TestIDs';
import { upstairs } from '#/app/upstairs';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { openTestApp } from '#/navigation/openTestApp';
import type { PluginServices } from '#/plugins/types';
import { BackButton } from './BackButton';
import { Countdown } from './Countdown';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';
import { VideoPlayerThumbnail } from './VideoPlayerThumbnail';

jest.mock('./PlayerView', () => ({ PlayerView: 'PlayerView' }));
jest.mock('../viewerId/VCIDOverlay', () => ({ VCIDOverlay: () => null }));

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2030, 4, 1) }));
afterEach(() => jest.useRealTimers());

const SECOND = 1000;
const DAY = 86_400 * SECOND;
const getUnits = () =>
  screen.getAllByRole('img').map(unit => unit.props['accessibilityLabel'].split(' ')[0]);

test('the countdown runs to the start and says once that it has come', () => {
  const onExpiry = jest.fn();
  const startDate = Date.now() + 100 * DAY + 5 * SECOND;
  openTestApp().draw(<Countdown onExpiry={onExpiry} startDate={startDate} />);
  expect(getUnits()).toEqual(['100', '00', '00', '05']);
  act(() => jest.advanceTimersByTime(SECOND));
  expect(getUnits()).toEqual(['100', '00', '00', '04']);

  jest.setSystemTime(startDate);
  act(() => jest.advanceTimersByTime(SECOND));
  expect(getUnits()).toEqual(['00', '00', '00', '00']);
  act(() => jest.advanceTimersByTime(10 * SECOND));
  expect(onExpiry).toHaveBeenCalledTimes(1);
});

test('the still picture can be closed, unless its place says otherwise', () => {
  const onBackPress = jest.fn();
  const draw = (showCloseButton?: boolean) =>
    openTestApp().draw(
      <VideoPlayerThumbnail
        height={90}
        onBackPress={onBackPress}
        showCloseButton={showCloseButton}
        width={160}
      >
        <Text>Over</Text>
      </VideoPlayerThumbnail>,
    );
  draw();
  fireEvent.press(screen.getByTestId(TestIDs.CLOSE));
  expect(onBackPress).toHaveBeenCalledTimes(1);
  draw(false);
  expect(screen.queryByTestId(TestIDs.CLOSE)).toBeNull();
  expect(screen.getByText('Over')).toBeTruthy();
});

test('a back button without an order of its own leaves the screen', () => {
  jest.spyOn(NavigationState, 'componentId', 'get').mockReturnValue('here');
  const pop = jest.spyOn(NavigationWrapper, 'pop').mockImplementation(() => {});
  openTestApp().draw(<BackButton icon="ArrowLeft" />);
  fireEvent.press(screen.getByRole('button'));
  expect(pop).toHaveBeenCalledWith('here');
});

describe('plugins over the picture', () => {
  const getPlugin = jest.fn(({ plugin, videoId }) =>
    plugin ? { component: Text, props: { key: 'p', children: `Plugin of ${videoId}` } } : {},
  );
  const handlers = () => screen.UNSAFE_getByType('PlayerView' as never).props as VideoPlayerProps;
  const draw = (props: VideoPlayerProps) => {
    openTestApp();
    return render(<VideoPlayer {...props} />);
  };
  const plugins = [{ id: 1 }];

  beforeEach(() => {
    upstairs.plugins = {
      PluginManager: { isEnabled: () => true, getPlugin },
      normalisePlugins: (list = []) => list,
      filterOverlayPlugins: (list: unknown) => list,
    } as unknown as PluginServices;
  });
  afterEach(() => void delete upstairs.plugins);

  test('show in full screen, but not over advertisements', () => {
    const { rerender } = draw({ id: 7, plugins });
    expect(screen.queryByText('Plugin of 7')).toBeNull();
    rerender(<VideoPlayer id={7} isFullScreen plugins={plugins} />);
    expect(screen.getByText('Plugin of 7')).toBeTruthy();
    act(() => handlers().onAdStartedEvent?.());
    expect(screen.queryByText('Plugin of 7')).toBeNull();
    act(() => handlers().onAdEndedEvent?.());
    expect(screen.getByText('Plugin of 7')).toBeTruthy();
  });

  test('are those of the video for which a player was made', () => {
    const { rerender } = draw({ id: 7, isFullScreen: true });
    rerender(<VideoPlayer id={7} isFullScreen plugins={plugins} />);
    expect(screen.queryByText('Plugin of 7')).toBeNull();
  });

  test('come with each video in a player that waits for its videos', () => {
    const { rerender } = draw({ isFullScreen: true });
    rerender(<VideoPlayer id={8} isFullScreen />);
    rerender(<VideoPlayer id={8} isFullScreen plugins={plugins} />);
    expect(screen.getByText('Plugin of 8')).toBeTruthy();
    rerender(<VideoPlayer id={9} isFullScreen />);
    expect(screen.queryByText(/Plugin/)).toBeNull();
  });
});

test.each([
  [{ isFullScreen: true }, { height: '100%' }],
  [{}, { aspectRatio: 16 / 9 }],
])('with %p the player takes %p', (props, size) => {
  openTestApp().draw(<VideoPlayer {...props} />);
  expect(StyleSheet.flatten(screen.root.props['style'])).toMatchObject(size);
});
