import 'react-native-gesture-handler/jestSetup';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { shareContent } from '#/navigation/share/shareContent';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestApp } from '#/testing/setupTestApp';
import { VideoCollection } from './VideoCollection';

jest.mock('#/components/access/navigateToVideoIfHasAccess');
jest.mock('#/navigation/share/shareContent');

const video = { id: 5, type: 'VOD', title: 'Final', watchProgress: 9 };

function render(collection: Partial<ComponentProps<typeof VideoCollection>> = {}) {
  SupportedFeatures.updateConfig({ enableSharing: true });
  setupTestApp().render(
    <VideoCollection
      componentId="playlist"
      content={[video]}
      isFetching={false}
      playlistId={3}
      relatedVideoPayload={{ type: 'PLAYLIST', id: 3 }}
      title="Best of"
      {...collection}
    />,
  );
}

it.each([
  ['MYLIST', 'NOT_AVAILABLE', 'Play'],
  ['MYLIST', 'IN_PROGRESS', 'Resume'],
  ['WATCHLIST', 'NOT_AVAILABLE', 'Start watching'],
  ['WATCHLIST', 'FULLY_WATCHED', 'Continue'],
])('%s with a %s video shows the button %s', (type, watchStatus, text) => {
  render({ type, currentVod: { ...video, watchStatus } });
  fireEvent.press(screen.getByRole('button', { name: text }));
  expect(navigateToVideoIfHasAccess).toHaveBeenLastCalledWith(
    'playlist',
    expect.objectContaining({ id: 5, playlistId: 3, watchProgress: 9 }),
    { skipInterstitial: true, trackingPayload: {} },
  );
});

it('plays its videos in the context of the collection and can be shared', () => {
  render({ sharingDetail: { universalLink: 'https://vantor.example/__path__' } });
  fireEvent.press(screen.getByRole('button', { name: 'Final' }));
  expect(navigateToVideoIfHasAccess).toHaveBeenLastCalledWith(
    'playlist',
    expect.objectContaining({ id: 5, relatedVideoPayload: { type: 'PLAYLIST', id: 3 } }),
    { skipInterstitial: false, trackingPayload: {} },
  );
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  expect(shareContent).toHaveBeenCalledWith({
    id: 3,
    title: 'Best of',
    type: 'PLAYLIST',
    universalLink: 'https://vantor.example/__path__',
  });
  render({ playlistId: undefined });
  expect(screen.queryByRole('button', { name: 'Share' })).toBeNull();
});

it('hides its header while loading and shows an empty state', () => {
  render({ isFetching: true });
  expect(screen.queryByText('Best of')).toBeNull();
  render({ content: [], noResults: { title: 'Nothing here', ignoreTranslation: true } });
  expect(screen.queryByText('Best of')).toBeNull();
  screen.getByText('Nothing here');
});
