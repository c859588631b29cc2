import { fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import {
  navigateToCustomSection,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from '#/navigation/collections';
import { openLink } from '#/navigation/links/openLink';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { setupTestApp } from '#/testing/setupTestApp';
import { AnimatedHeroState } from './AnimatedHeroState';
import { ButtonCTA, CTAButtonTypes } from './ButtonCTA';
import { type CtaData, type CtaLink, toCtaData } from './cta';

jest.mock('#/components/access/navigateToVideoIfHasAccess', () => ({
  navigateToVideoIfHasAccess: jest.fn(),
}));
jest.mock('#/navigation/collections', () => ({
  navigateToCustomSection: jest.fn(),
  navigateToPlaylist: jest.fn(),
  navigateToSeason: jest.fn(),
  navigateToSeries: jest.fn(),
}));
jest.mock('#/navigation/links/openLink', () => ({ openLink: jest.fn() }));
jest.mock('#/session/navigation', () => ({ navigateToInitialAuthScreen: jest.fn() }));

const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
const isGuest = jest.spyOn(AuthenticationSelectors, 'getIsGuest').mockReturnValue(true);

const moves = {
  navigateToCustomSection,
  navigateToInitialAuthScreen,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
  navigateToVideoIfHasAccess,
  openLink,
} as unknown as Record<string, jest.Mock>;

function press(data: CtaData, bucketId = 'row') {
  const trackingData = { name: 'carousel.cta.primary', bucketId, animatedBackgroundEntityId: 3 };
  setupTestApp().render(
    <ButtonCTA
      componentId="home"
      data={data}
      trackingData={trackingData}
      type={CTAButtonTypes.primary}
    />,
  );
  fireEvent.press(screen.getByRole('button'));
}

beforeEach(() => jest.clearAllMocks());

const content = (event: CtaLink['event']): CtaLink => ({ type: 'ContentLink', event });

test.each<[string, CtaLink, string, unknown[]]>([
  [
    'a URL',
    { type: 'ExternalLink', url: 'https://a.example' },
    'openLink',
    ['home', { link: 'https://a.example' }],
  ],
  [
    'a section',
    { type: 'SectionNameLink', name: 'boxing' },
    'navigateToCustomSection',
    ['home', { sectionName: 'boxing' }],
  ],
  [
    'registration',
    { type: 'RouteLink', view: { viewType: 'SIGNUP' } },
    'navigateToInitialAuthScreen',
    [{ componentId: 'home', isRegister: true }],
  ],
  [
    'a playlist',
    content({ id: 1, type: 'PLAYLIST' }),
    'navigateToPlaylist',
    ['home', { playlistInfo: { id: 1, type: 'PLAYLIST' } }],
  ],
  [
    'a season',
    content({ id: 2, type: 'VOD_SEASON' }),
    'navigateToSeason',
    ['home', { seasonId: 2 }],
  ],
  [
    'a series',
    content({ id: 3, type: 'VOD_SERIES' }),
    'navigateToSeries',
    ['home', { seriesId: 3 }],
  ],
  [
    'the stream of a channel',
    content({ id: 4, type: 'EPG', liveEventId: 40 }),
    'navigateToVideoIfHasAccess',
    ['home', expect.objectContaining({ id: 40, type: 'LIVE' }), { skipInterstitial: false }],
  ],
  [
    'a video',
    content({ id: 5, type: 'VOD', seasonId: 9 }),
    'navigateToVideoIfHasAccess',
    [
      'home',
      expect.objectContaining({ id: 5, type: 'VOD', seasonId: 9, bucketTitle: 'row' }),
      { skipInterstitial: false },
    ],
  ],
])('navigates to %s', (_target, link, move, args) => {
  press({ ctaText: 'Go', link });
  expect(moves[move]).toHaveBeenCalledWith(...args);
  expect(track).toHaveBeenCalledTimes(1);
});

test.each<[string, CtaLink]>([
  ['content that is missing', { type: 'ContentLink' }],
  ['content without an id', content({ type: 'PLAYLIST' })],
  ['an unknown view', { type: 'RouteLink', view: { viewType: 'ACCOUNT' } }],
  ['a watchlist', { type: 'AddToWatchlistLink', event: { id: 5, type: 'VOD' } }],
])('a button linking to %s is tracked but does not navigate', (_target, link) => {
  press({ link });
  expect(track).toHaveBeenCalledTimes(1);
  for (const move of Object.values(moves)) expect(move).not.toHaveBeenCalled();
});

test('does not open sign-in for a signed-in user', () => {
  isGuest.mockReturnValue(false);
  press({ link: { type: 'RouteLink', view: { viewType: 'LOGIN' } } });
  isGuest.mockReturnValue(true);
  expect(moves.navigateToInitialAuthScreen).not.toHaveBeenCalled();
});

test('resumes a hero video from its preview position and tracks the preview state', () => {
  AnimatedHeroState.setAnimatedHero({ entityId: 3, entityType: 'VOD' });
  AnimatedHeroState.setProgress(3, 12);
  AnimatedHeroState.setPlaying(3, true);
  press({ ctaText: 'Watch', link: content({ id: 3, type: 'VOD', title: 'Final' }) }, 'HERO');
  expect(moves.navigateToVideoIfHasAccess?.mock.calls[0][1]).toMatchObject({ resumePosition: 12 });
  expect(track).toHaveBeenCalledWith('carousel.cta.primary', {
    animatedHeroPlaying: true,
    bucketId: 'HERO',
    ctaText: 'Watch',
    id: 3,
    sectionName: 'Final',
    type: 'ContentLink',
  });
});

test.each([
  [{ ctaText: 'Now', link: {} }, 'Now'],
  [{ link: { view: { viewType: 'LOGIN' } } }, 'Login'],
  [{ link: { view: { viewType: 'SIGNUP' } } }, 'Sign Up'],
  [{ link: content({ id: 1 }) }, 'Watch Now'],
])('labels %j as %s', (data, text) => {
  press(data);
  expect(screen.getByText(text)).toBeTruthy();
});

test('toCtaData returns undefined without a valid link', () => {
  expect([undefined, null, 'go', {}, { link: 'go' }].map(toCtaData)).toEqual(
    Array(5).fill(undefined),
  );
});
