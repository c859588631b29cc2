import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { PluginManager } from '#/plugins/PluginManager';
import type { PluginRecord } from '#/plugins/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer';

jest.mock('./PlayerView', () => ({ PlayerView: 'PlayerView' }));
jest.mock('../viewerId/VCIDOverlay', () => ({ VCIDOverlay: 'VCIDOverlay' }));

describe('plugin overlays', () => {
  const handlers = () => screen.UNSAFE_getByType('PlayerView' as never).props as VideoPlayerProps;
  const renderPlayer = (props: VideoPlayerProps) => {
    setupTestApp();
    return render(<VideoPlayer {...props} />);
  };
  const plugins: PluginRecord[] = [
    { id: 1, type: 'iframe', subtype: 'overlay', payload: { pluginSource: 'https://a.example' } },
  ];

  beforeEach(() => {
    jest
      .spyOn(PluginManager, 'getPlugin')
      .mockImplementation(({ plugin, videoId }) =>
        plugin ? { component: Text, props: { key: 'p', children: `Plugin of ${videoId}` } } : {},
      );
  });

  test('show in full screen, but not during ads', () => {
    const { rerender } = renderPlayer({ id: 7, plugins });
    expect(screen.queryByText('Plugin of 7')).toBeNull();
    rerender(<VideoPlayer id={7} isFullScreen plugins={plugins} />);
    expect(screen.getByText('Plugin of 7')).toBeTruthy();
    act(() => handlers().onAdStartedEvent?.());
    expect(screen.queryByText('Plugin of 7')).toBeNull();
    act(() => handlers().onAdEndedEvent?.());
    expect(screen.getByText('Plugin of 7')).toBeTruthy();
  });

  test('appear when the plugins arrive after the player has mounted', () => {
    const { rerender } = renderPlayer({ id: 7, isFullScreen: true });
    rerender(<VideoPlayer id={7} isFullScreen plugins={plugins} />);
    expect(screen.getByText('Plugin of 7')).toBeTruthy();
  });

  test('update with each video', () => {
    const { rerender } = renderPlayer({ isFullScreen: true });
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
])('with %p the player has the size %p', (props, size) => {
  setupTestApp().render(<VideoPlayer {...props} />);
  expect(StyleSheet.flatten(screen.root.props['style'])).toMatchObject(size);
});

it('has a viewer-id overlay, with its connection, from the first video on', () => {
  setupTestApp();
  const { rerender } = render(<VideoPlayer />);
  const getOverlays = () => screen.UNSAFE_queryAllByType('VCIDOverlay' as never);
  expect(getOverlays()).toHaveLength(0);
  rerender(<VideoPlayer id={7} />);
  expect(getOverlays()).toHaveLength(1);
});
