import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { type ComponentProps, useState } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { navigateWithContentContext } from '#/components/access/navigateWithContentContext';
import { navigateToPlaylist, navigateToSeason, navigateToSeries } from '#/navigation/collections';
import { navigate } from '#/navigation/navigate';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestApp } from '#/testing/setupTestApp';
import { NewsCard } from './NewsCard';
import { PlaylistCard } from './PlaylistCard';
import { SectionCard } from './SectionCard';
import { SimpleCard } from './SimpleCard';
import { VideoCardLive } from './VideoCardLive';
import { VideoCardVod } from './VideoCardVod';

jest.mock('#/components/access/navigateWithContentContext');
jest.mock('#/components/access/navigateToVideoIfHasAccess');
jest.mock('#/navigation/collections');
jest.mock('#/navigation/navigate');

const size = { thumbnailWidth: 298, thumbnailHeight: 167, footerHeight: 90 };
const getLabel = () => screen.getByRole('button').props.accessibilityLabel;
const getTexts = () =>
  screen.root
    .findAll(({ type }) => (type as unknown) === 'Text')
    .map(({ children }) => children.join(''));

let show: (card: Partial<ComponentProps<typeof VideoCardVod>>) => void;
function Reused() {
  const [card, setCard] = useState({});
  show = next => act(() => setCard(next));
  return <VideoCardVod {...size} id={5} itemIndex={1} type="VOD" watchProgress={10} {...card} />;
}

const press = () => fireEvent.press(screen.getByRole('button'));
const getImage = () => screen.UNSAFE_getAllByType(Image)[0]?.props.source?.uri;

beforeEach(() => {
  jest.clearAllMocks();
  SupportedFeatures.updateConfig({ cardStyle: 'REGULAR' });
});

it.each<[string, Partial<ComponentProps<typeof VideoCardVod>>, string, string[]]>([
  ['its length', { duration: 754 }, 'Final, 12 minutes, 34 seconds', ['12:34', 'Final']],
  [
    'its length under the artwork',
    { duration: 754, metadataDisplayMode: 'STACKED' },
    'Final, 12 minutes, 34 seconds',
    ['Final', '12:34'],
  ],
  ['nothing', { duration: 754, metadataDisplayMode: 'HIDDEN' }, 'Final', []],
  ['how much it holds', { vodCount: 12, startDate: 5 }, 'Final, 12 videos', ['12 VIDEOS', 'Final']],
  [
    'that it is live',
    { isPremiere: true, isPremiereCurrentlyLive: true },
    'Final, Live',
    ['Live', 'Final'],
  ],
  [
    'when its premiere begins',
    { isPremiere: true, upcomingReleaseStartTime: '2026-03-07T20:00:00' },
    'Final, PREMIERE',
    ['PREMIERE', 'Final', '8:00PM - Sat, Mar 7'],
  ],
  ['its quality', { maxHeight: 2160 }, 'Final, 4K', ['4K', 'Final']],
  [
    'that it is audio only',
    { maxHeight: 2160, isAudioOnly: true },
    'Final, Audio Only',
    ['AUDIO ONLY', 'Final'],
  ],
  [
    'its lock',
    { accessLevel: 'DENIED', title: 'S1 E2' },
    'Season 1, Episode 2, Content locked',
    ['S1 E2'],
  ],
  [
    'that it waits for an account',
    { accessLevel: 'GRANTED_ON_SIGN_IN' },
    'Final, Sign in to watch',
    ['Final'],
  ],
])('a video card shows and announces %s', (_name, card, label, shown) => {
  setupTestApp().render(<VideoCardVod {...size} title="Final" {...card} />);
  expect(getLabel()).toBe(label);
  expect(getTexts()).toEqual(shown);
});

it('a recycled video card opens its current content when pressed', () => {
  setupTestApp().render(<Reused />);
  show({ adConfig: { row: 'New' }, componentId: 'home', watchProgress: 20, itemIndex: 2 });
  press();
  expect(navigateWithContentContext).toHaveBeenCalledWith(
    'home',
    expect.objectContaining({ id: 5, watchProgress: 20, bucketTitle: 'New' }),
    expect.objectContaining({ trackingPayload: expect.objectContaining({ itemIndex: 2 }) }),
  );

  const onPress = jest.fn();
  show({ onPress });
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(navigateWithContentContext).toHaveBeenCalledTimes(1);
});

it.each([
  ['HIDE', [{ name: 'Brisa' }], []],
  ['SHOW', [{ name: 'Brisa' }], ['Available On', 'Brisa']],
  ['SHOW', [], ['This fight is not available in your region']],
] as const)(
  'with geo-blocked display mode %s, handles the broadcasters %j',
  (mode, broadcasters, shown) => {
    const app = setupTestApp();
    const realm = DependencyManager.getRealmData();
    if (realm) realm.geoBlockedContentDisplayMode = mode;
    app.render(
      <VideoCardLive {...size} accessLevel="GEOBLOCKED" localBroadcasters={[...broadcasters]} />,
    );
    expect(getTexts().filter(Boolean)).toEqual(shown);
  },
);

it.each([
  ['VOD_SEASON', navigateToSeason, { seasonId: 5 }],
  ['VOD_SERIES', navigateToSeries, { seriesId: 5 }],
  ['PLAYLIST', navigateToPlaylist, { playlistInfo: { id: 5, type: 'PLAYLIST' } }],
  ['VOD', navigateToVideoIfHasAccess, { id: 5, type: 'VOD' }],
  ['LIVE', undefined, undefined],
])('a simple card opens content of type %s', (type, open, request) => {
  setupTestApp().render(
    <SimpleCard
      {...size}
      componentId="home"
      id={5}
      thumbnailUrl="wide"
      titleUrl="title"
      type={type}
    />,
  );
  expect(getImage()).toBe('title');
  press();
  const openers = [
    navigateToSeason,
    navigateToSeries,
    navigateToPlaylist,
    navigateToVideoIfHasAccess,
  ];
  for (const opener of openers) {
    if (opener !== open) expect(opener).not.toHaveBeenCalled();
    else expect(jest.mocked(opener).mock.lastCall?.slice(0, 2)).toMatchObject(['home', request]);
  }
});

const images = {
  coverUrl: 'cover',
  smallCoverUrl: 'small',
  titleUrl: 'title',
  posterUrl: 'poster',
};
const wide = { thumbnailHeight: 100 };
const tall = { thumbnailHeight: 327 };

it.each<[Partial<ComponentProps<typeof PlaylistCard>>, string, string[], string]>([
  [
    { ...tall, contentCount: 1 },
    'small',
    ['1 EPISODE', 'Best of', 'All of it'],
    'Best of, 1 Episode',
  ],
  [{ ...wide, contentCount: 8 }, 'small', ['8 EPISODES', 'Best of'], 'Best of, 8 Episodes'],
  [
    { ...wide, contentCount: 8, upcomingReleaseTag: 'Soon', seasonTitle: 'Camp' },
    'small',
    ['Soon', 'Best of'],
    'Camp Best of, Soon',
  ],
  [{ ...tall, playlistImageType: 'POSTER' }, 'poster', [], 'Best of'],
  [
    { ...tall, playlistImageType: 'POSTER', posterUrl: '', smallCoverUrl: '' },
    'cover',
    [],
    'Best of',
  ],
  [
    { ...wide, playlistImageType: 'TITLE', metadataDisplayMode: 'STACKED' },
    'title',
    ['Best of'],
    'Best of',
  ],
  [
    { ...wide, playlistImageType: 'POSTER', metadataDisplayMode: 'STACKED' },
    'poster',
    [],
    'Best of',
  ],
])('renders a playlist card with %j', (card, image, shown, label) => {
  setupTestApp().render(
    <PlaylistCard
      cardCountType="SEASON"
      description="All of it"
      footerHeight={90}
      onPress={jest.fn()}
      thumbnailHeight={100}
      thumbnailWidth={298}
      title="Best of"
      {...images}
      {...card}
    />,
  );
  expect([getImage(), getTexts(), getLabel()]).toEqual([image, shown, label]);
});

it('a news card tracks the tap and opens its article', () => {
  const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
  setupTestApp().render(
    <NewsCard cardWidth={300} componentId="home" feedName="feed" itemId={7} title="Signed" />,
  );
  expect(getTexts()).toEqual(['Signed']);
  press();
  expect(track).toHaveBeenCalledWith('news.card.click', { id: 7, title: 'Signed' });
  expect(navigate).toHaveBeenCalledWith({
    componentId: 'home',
    screen: 'newsItem',
    passProps: { componentId: 'home', feedName: 'feed', itemId: 7 },
  });
});

it('a section card without a title uses the section name as its label', () => {
  setupTestApp().render(
    <SectionCard id={1} metadataDisplayMode="HIDDEN" sectionName="school" title=" " />,
  );
  expect([getLabel(), getTexts()]).toEqual(['school', []]);
});
