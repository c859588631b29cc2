import { fireEvent, render, screen } from '@testing-library/react-native';
import { createVideoPlayer } from 'expo-video';
import { playerPlatform } from './index';
import type { OpenStream, StreamListener } from './types';

const { Surface, open } = playerPlatform;

jest.mock('expo-video', () => {
  const { View } = jest.requireActual('react-native');
  return { VideoView: View, createVideoPlayer: jest.fn() };
});

function openStream(isPaused: boolean, nowPlaying?: { title: string }): OpenStream {
  const listener = new Proxy({}, { get: () => () => {} }) as StreamListener;
  return open(
    {
      ...{ url: 'u', isLive: false, isPaused, isMuted: false, rate: 1, subtitles: [] },
      allowsPictureInPicture: true,
      nowPlaying,
      chooseTracks: () => ({}),
    },
    listener,
  );
}

beforeEach(() => {
  const methods = { play() {}, pause() {}, release: jest.fn(), replaceAsync: async () => {} };
  const addListener = () => ({ remove() {} });
  jest.mocked(createVideoPlayer).mockImplementation(() => ({ ...methods, addListener }) as never);
});

it('keeps the view in picture in picture until the next stream or the end of it', () => {
  const show = (stream?: OpenStream) => <Surface stream={stream} />;
  const getView = () => screen.root;
  const first = openStream(false);
  render(show(first));
  const { player } = getView().props;
  fireEvent(getView(), 'pictureInPictureStart');

  first.close();
  screen.rerender(show());
  expect(getView().props['player']).toBe(player);
  const next = openStream(false);
  screen.rerender(show(next));
  expect(getView().props['player']).toBe(player);

  next.close();
  screen.rerender(show());
  fireEvent(getView(), 'pictureInPictureStop');
  expect(screen.toJSON()).toBeNull();
  expect(player.release).toHaveBeenCalledTimes(1);
});

it('never shows a preview over the mini player on Android', () => {
  const preview = openStream(false);
  const video = openStream(false, { title: 'Final' });
  const getSurface = (stream: OpenStream) =>
    render(<Surface stream={stream} />).root.props['surfaceType'];
  expect([preview, video].map(getSurface)).toEqual(['textureView', 'surfaceView']);
});

it.each([true, false])('opens the window by itself unless the video is paused: %s', isPaused => {
  render(<Surface stream={openStream(isPaused)} />);
  expect(screen.root.props['startsPictureInPictureAutomatically']).toBe(!isPaused);
});
