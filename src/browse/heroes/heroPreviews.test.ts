import { DependencyManager } from '#/realm/DependencyManager';
import { AnimatedHeroState } from './AnimatedHeroState';
import { canDisplayAnimatedBackground } from './useDisplayAnimatedBackground';
import { getVideoBackgroundAutoPlayKeyValue } from './videoBackgroundAutoPlay';

test.each([
  ['NONE', 'videoBackground', true, 'VIDEO_ONLY'],
  ['NONE', 'autoPlayAudio', true, 'AUDIO_AND_VIDEO'],
  ['VIDEO_ONLY', 'autoPlayAudio', true, 'AUDIO_AND_VIDEO'],
  ['VIDEO_ONLY', 'videoBackground', false, 'NONE'],
  ['AUDIO_AND_VIDEO', 'autoPlayAudio', false, 'VIDEO_ONLY'],
  ['AUDIO_AND_VIDEO', 'videoBackground', false, 'NONE'],
] as const)('%s with %s set to %s is stored as %s', (before, key, flag, value) => {
  const change = getVideoBackgroundAutoPlayKeyValue({ videoBackgroundAutoPlay: before }, key, flag);
  expect(change).toEqual({ key: 'videoBackgroundAutoPlay', value });
});

test.each([
  ['AUDIO_AND_VIDEO', 'wifi', false, true, true, true],
  ['VIDEO_ONLY', 'wifi', false, true, true, false],
  ['NONE', 'wifi', true, true, false, false],
  // An unset preference falls back to the realm's default.
  ['', undefined, false, true, true, true],
  ['VIDEO_ONLY', 'cellular', false, true, false, false],
  ['VIDEO_ONLY', 'cellular', true, true, true, false],
  ['VIDEO_ONLY', 'wifi', false, false, false, false],
])(
  'preference "%s" on %s, mobile data %s, visible %s: video %s, audio %s',
  (preference, network, mobileData, isVisible, isShown, isAudible) => {
    jest.spyOn(DependencyManager, 'getRealmData').mockReturnValue({
      settings: { videoBackgroundAutoPlayDefault: 'AUDIO_AND_VIDEO' },
    } as never);
    const state = { isOffline: false, network: network ? { type: network } : {} };
    const response = canDisplayAnimatedBackground({
      connectionState: state as never,
      isVisible,
      useMobileDataForVideos: mobileData,
      userPreferences: { videoBackgroundAutoPlay: preference },
    });
    expect(response).toEqual({ showAnimatedBackground: isShown, hasAudio: isAudible });
  },
);

test('tracks a preview only once it plays and resets it when it restarts', () => {
  AnimatedHeroState.setProgress(7, 30);
  AnimatedHeroState.setPlaying(7, true);
  expect(AnimatedHeroState.isAnimatedHero(7)).toBe(false);
  expect(AnimatedHeroState.isPlaying(7)).toBeUndefined();

  AnimatedHeroState.setAnimatedHero({ entityId: 7, entityType: 'VOD' });
  AnimatedHeroState.setProgress('7', 30);
  AnimatedHeroState.setPlaying('7', true);
  expect(AnimatedHeroState.getProgress(7)).toBe(30);
  expect(AnimatedHeroState.isPlaying(7)).toBe(true);

  AnimatedHeroState.setAnimatedHero({ entityId: 7, entityType: 'VOD' });
  expect(AnimatedHeroState.getProgress(7)).toBeUndefined();

  AnimatedHeroState.setAnimatedHero({ entityId: 8, entityType: 'LIVE' });
  AnimatedHeroState.setProgress(8, 30);
  expect(AnimatedHeroState.getProgress(8)).toBeUndefined();
});
