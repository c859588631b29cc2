import type { ContentItem } from '#/content/types';
import type { PluginRecord } from '#/plugins/types';
import type { UserPreferenceRecord } from '#/profiles/account/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmData } from '#/realm/types';
import { setupTestApp } from '#/testing/setupTestApp';
import type { VideoSessionView } from '../video/types';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { getVideoTitle } from './getVideoTitle';
import {
  convertMappingToPlayerFormat,
  convertPlayerFormatToMapping,
  getSmartSubtitleConfig,
} from './smartSubtitles';
import { transformPlayerConfig } from './transformPlayerConfig';
import {
  transformVideoResolvableSource,
  type VideoSourceParams,
} from './transformVideoResolvableSource';
import { transformViewConfig } from './transformViewConfig';

beforeEach(() => void setupTestApp());
afterEach(() => jest.restoreAllMocks());

const useRealm = (settings: object, others: object = {}) =>
  jest
    .spyOn(DependencyManager, 'getRealmData')
    .mockReturnValue({ settings, ...others } as unknown as RealmData);

const session = (video: object, annotations?: VideoSessionView['annotations']) =>
  ({ video: { title: 'Main event', ...video }, annotations }) as unknown as VideoSessionView;
const getSide = (videoSession: VideoSessionView, isTrailer = false) =>
  transformViewConfig({ videoSession, isTrailer }).plugins?.overlays.side;

test('hides the panel, sharing and settings for a trailer, unless the caller enables them', () => {
  SupportedFeatures.updateConfig({ enableSharing: true });
  const videoSession = session({}, [{ position: 0, name: 'One', thumbnail: null }]);
  expect(transformViewConfig({ isTrailer: true, videoSession })).toMatchObject({
    toggles: { isSettingsButtonHidden: true, isShareButtonHidden: true },
    plugins: undefined,
  });
  const { toggles } = transformViewConfig({ isTrailer: true, isSettingsButtonEnabled: true });
  expect(toggles.isSettingsButtonHidden).toBe(false);
  expect(transformViewConfig({ videoSession }).toggles.isShareButtonHidden).toBe(false);
});

test.each([
  [RNPlayerViewDisplayType.MAX, true],
  [RNPlayerViewDisplayType.MINI_PLAYER, false],
])('fullScreenOnly hides the full-screen button in "%s": %s', (displayType, isHidden) => {
  const { toggles } = transformViewConfig({ fullScreenOnly: true, displayType });
  expect(toggles.isFullscreenButtonHidden).toBe(isHidden);
});

describe('side panel', () => {
  const channel = { type: 'LIVE', live: true, programmingInfo: { channelId: 3 }, epgId: 'x' };
  const chapter = { position: 0, name: 'Round 1', thumbnail: null };
  const statistics: PluginRecord = {
    id: 1,
    type: 'brelva',
    subtype: 'sidebar',
    payload: { displayMode: 'all' },
    configuration: { brelvaMatchId: 'm' },
  };

  test.each([
    ['chapters before anything else', session(channel, [chapter]), 'ic_annotations', 'annotations'],
    ['the guide of a channel', session(channel), 'ic_schedule', 'epgVertical'],
    ['a guide outside', session({ live: true, epgId: 'x' }), 'ic_schedule', 'externalEPG'],
    ['the bouts', session({ subEvents: [{ id: 1 }] }), 'ic_info', 'fightCard'],
    ['the statistics of a match', session({ plugins: [statistics] }), 'ic_brelva_stats', 'native'],
    [
      'all plugins, when there are more',
      session({ plugins: [statistics, { ...statistics, id: 2 }] }),
      'ic_info',
      'plugin',
    ],
  ])('shows %s', (_case, videoSession, buttonIconUrl, sidebarType) => {
    expect(getSide(videoSession)).toMatchObject({
      buttonIconUrl,
      component: {
        initialProps: { sidebarType, title: 'MAIN EVENT', componentId: 'videoSidebar' },
      },
    });
  });

  test('is undefined when there is nothing to show', () => {
    expect(getSide(session({}))).toBeUndefined();
  });
});

test('passes a bitrate limit to the player only when the realm sets one', () => {
  useRealm({ dataSaverThreshold: 1500 });
  const mode = 'DATA_SAVER';
  expect(transformPlayerConfig({ bandwidthPolicyMode: mode }).bandwidthPolicy).toEqual({
    mode,
    threshold: 1500,
  });
  useRealm({});
  expect(transformPlayerConfig({ bandwidthPolicyMode: mode }).bandwidthPolicy).toBeUndefined();
});

describe('playback range of an EPG channel', () => {
  const time = Date.UTC(2030, 4, 1, 12, 30);
  const programme = { startDate: Date.UTC(2030, 4, 1, 12), endDate: Date.UTC(2030, 4, 1, 13) };
  const start = programme.startDate / 1000;
  const range = { start, end: programme.endDate / 1000 };
  const content = {
    id: 1,
    type: 'LIVE',
    programmingInfo: {
      currentProgramme: { startDate: '2030-05-01T12:00:00Z', endDate: '2030-05-01T13:00:00Z' },
    },
  } as ContentItem;
  const resolve = (status: string, props: VideoSourceParams) => {
    useRealm({ currentProgramPlaybackStatus: status });
    return transformVideoResolvableSource({ id: 1, videoType: 'LIVE', content, time, ...props });
  };

  test.each([
    ['SKIP_TO_LIVE', undefined, undefined],
    ['RESTART', undefined, start],
    ['RESTART', time - 10_000, undefined],
    ['SKIP_TO_LIVE', time - 31_000, start],
    // On a phone whose clock is slow.
    ['SKIP_TO_LIVE', time + 7_200_000, start],
    ['SKIP_TO_LIVE', 0, start],
  ])('with "%s" and position %s starts at %s', (status, resumePosition, startAt) => {
    const source = resolve(status, { resumePosition });
    expect(source).toMatchObject({ isLive: true, limitedSeekableRange: range });
    expect(source?.startAt).toBe(startAt);
  });

  test('is the whole stream when the realm disables the limit', () => {
    const source = resolve('DISABLED', { resumePosition: 5 });
    expect(source).toMatchObject({ startAt: 5, limitedSeekableRange: undefined });
  });

  test('is an earlier programme when one is requested', () => {
    const earlier = { id: 9, startDate: 1000, endDate: 2000 };
    const channel = { id: 3, type: 'EPG', programmes: [earlier] } as ContentItem;
    const source = resolve('RESTART', { channel, programmeId: '9' });
    expect(source?.limitedSeekableRange).toEqual({ start: 1, end: 2 });
  });
});

test.each<[string, VideoSourceParams, object]>([
  [
    'the collection opened last, and the whole way',
    {
      contentContext: [
        { type: 'PLAYLIST', id: 5 },
        { type: 'SERIES', id: 9 },
      ],
    },
    {
      watchContext: { id: '5', type: 'PLAYLIST' },
      beaconContext: {
        relationTrace: [
          { id: '5', type: 'PLAYLIST' },
          { id: '9', type: 'SERIES' },
        ],
        viewType: 'STANDARD',
      },
    },
  ],
  [
    'a watchlist with its owner',
    { eventInfo: { watchlistId: 4, watchlistOwnerId: 'me', playlistId: 5 } },
    { watchContext: { id: '4', type: 'WATCHLIST', ownerExternalId: 'me' } },
  ],
  [
    'the season where there is nothing else',
    { eventInfo: { seasonId: 6 } },
    { watchContext: { id: '6', type: 'SEASON' }, beaconContext: { relationTrace: undefined } },
  ],
  [
    'no subtitles of its own where they follow the audio',
    { isSmartSubtitlesEnabled: true, preferredSubtitleTrack: 'en' },
    { preferredSmartSubtitles: [] },
  ],
])('the source includes %s', (_case, props, source) => {
  expect(transformVideoResolvableSource({ id: 1, ...props })).toMatchObject(source);
});

test('enables smart subtitles when the realm requires them or lets the user choose', () => {
  const subtitlePreferenceMap = '{"es":[{"lang":"en","kind":"CC"}]}';
  const smartSubtitleMapping = JSON.parse(subtitlePreferenceMap);
  const isEnabled = (mode: string, preferences: UserPreferenceRecord) => {
    useRealm({}, { subtitlePreferenceMode: mode });
    return getSmartSubtitleConfig(preferences);
  };
  expect(isEnabled('SMART', { subtitlePreferenceMap })).toEqual({
    isSmartSubtitlesEnabled: true,
    smartSubtitleMapping,
  });
  expect(isEnabled('SMART', { subtitlePreferenceMap: '{"es":' })).toEqual({
    isSmartSubtitlesEnabled: true,
  });
  expect(isEnabled('SMART_OPT_IN', {}).isSmartSubtitlesEnabled).toBe(false);
  const chosen = { subtitlePreferenceMode: 'SMART' };
  expect(isEnabled('SMART_OPT_IN', chosen).isSmartSubtitlesEnabled).toBe(true);
  expect(isEnabled('SINGLE', chosen).isSmartSubtitlesEnabled).toBe(false);

  const list = convertMappingToPlayerFormat(smartSubtitleMapping);
  expect(convertPlayerFormatToMapping(list)).toEqual(smartSubtitleMapping);
});

test('includes the episode in a card title only in continue watching', () => {
  const episode: ContentItem = {
    id: 1,
    type: 'VOD',
    title: 'Beta',
    episodeInformation: {
      episodeNumber: 5,
      seasonNumber: 2,
      seriesInformation: { title: 'Alpha' },
    },
  };
  expect(getVideoTitle(episode, 'VOD_RESUME')).toBe('Alpha | S2:E5 | Beta');
  expect(getVideoTitle(episode, 'VOD_VIDEO')).toBe('Beta');
});
