import {
  type ComputedRelease,
  checkShouldShowVodLiveModal,
  getComputedRelease,
  getContentUpcomingReleaseTag,
  getUpcomingReleaseTagValue,
  getVodRelease,
  getVodReleaseScheduleAt,
  getVodReleaseStatus,
} from './releases';

const now = Date.UTC(2024, 0, 3, 20);
const SECOND = 1000;
const HOUR = 3_600_000;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const at = (offset: number) => new Date(now + offset).toISOString();

const release = (
  type: ComputedRelease['type'],
  offset: number,
  fields: Partial<ComputedRelease> = {},
): ComputedRelease => ({ type, computedState: 'PLANNED', scheduledAt: at(offset), ...fields });

const premiereVod = (offset: number, fields: Partial<ComputedRelease> = {}) => ({
  type: 'VOD',
  duration: 3600,
  premiereRelease: release('PREMIERE', offset, { state: 'READY_FOR_RELEASE', ...fields }),
});

test('prefers a premiere over a general release that is listed first', () => {
  const general = release('GENERAL', HOUR);
  const premiere = release('PREMIERE', HOUR);
  expect(getVodRelease({ computedReleases: [general, premiere] })).toBe(premiere);
  expect(getVodRelease({ computedReleases: [general] })).toBe(general);
  expect(getVodRelease({})).toBeUndefined();
});

describe('the release badge of a card', () => {
  test.each<[string, ComputedRelease[], object]>([
    [
      'a premiere, even one that is over',
      [release('GENERAL', HOUR), release('PREMIERE', -HOUR, { computedState: 'PAST' })],
      { label: 'premiereBadgeTitle', payload: {} },
    ],
    [
      'a release later today',
      [release('GENERAL', 2 * HOUR, { description: 'Final' })],
      {
        label: 'releaseState_PLANNED_today',
        payload: { days: '0', hoursLeft: '2', title: 'Final' },
      },
    ],
    [
      'a release tomorrow, by UTC dates',
      [release('AUDIO', 4.5 * HOUR)],
      { label: 'releaseState_PLANNED_singular', payload: { days: '1', hoursLeft: '4' } },
    ],
    [
      'a release in three days',
      [release('SUNSET', HOUR), release('SUBTITLE', 72 * HOUR)],
      { label: 'releaseState_PLANNED', payload: { days: '3', hoursLeft: '72' } },
    ],
    [
      'a release that waits for something',
      [release('GENERAL', 72 * HOUR, { computedState: 'WAITING' })],
      { label: 'releaseState_WAITING', payload: { days: '3' } },
    ],
    [
      'releases that are past or have no readable time',
      [release('GENERAL', -HOUR), release('GENERAL', 0, { scheduledAt: 'soon' })],
      { label: '', payload: {} },
    ],
  ])('shows %s', (_case, releases, expected) => {
    expect(getContentUpcomingReleaseTag(releases)).toMatchObject(expected);
  });

  test('is undefined without releases', () => {
    expect(getContentUpcomingReleaseTag([])).toBeUndefined();
    expect(getContentUpcomingReleaseTag(undefined)).toBeUndefined();
  });
});

describe('a premiere', () => {
  test.each([
    ['counts down', 10 * SECOND, { isCountingDown: true, isLive: false }, false],
    ['plays at once when it has just begun', -20 * SECOND, { isLive: true }, false],
    ['asks how to join once it runs', -31 * SECOND, { isLive: true }, true],
    ['is over after its length', -HOUR, { isCountingDown: false, isLive: false }, false],
  ])('%s', (_case, offset, expected, asks) => {
    const vod = premiereVod(offset);
    expect(getVodReleaseStatus(vod)).toMatchObject({
      ...expected,
      isPremiereVod: true,
      scheduleAt: now + offset,
      finishAt: now + offset + HOUR,
    });
    expect(checkShouldShowVodLiveModal(vod)).toBe(asks);
  });

  test('without a duration is never live', () => {
    const status = getVodReleaseStatus({ ...premiereVod(-SECOND), duration: undefined });
    expect(status).toMatchObject({ isPremiereVod: true, isLive: false, finishAt: undefined });
  });

  test('whose video is missing counts down to the general release instead', () => {
    const vod = {
      ...premiereVod(-SECOND, { state: 'CONTENT_MISSING' }),
      computedReleases: [release('GENERAL', HOUR)],
    };
    expect(getVodReleaseStatus(vod)).toEqual({
      isCountingDown: true,
      isGeneralPremiere: true,
      isLive: false,
      isPremiereVod: true,
      scheduleAt: now + HOUR,
    });
  });

  test('does not apply to live events', () => {
    expect(getVodReleaseStatus({ ...premiereVod(-SECOND), type: 'LIVE' })).toEqual({
      isCountingDown: false,
      isGeneralPremiere: false,
      isLive: false,
      isPremiereVod: false,
    });
  });
});

describe('the end of the countdown', () => {
  const vod = premiereVod(HOUR);

  test.each([
    ['the time that the stream gives', { countdownDuration: 'PT5S' }, now + 5 * SECOND],
    ['nothing for an unreadable time', { countdownDuration: 'soon' }, undefined],
    [
      'the release, while the video cannot be played',
      { onlinePlayback: 'NOT_AVAILABLE' },
      now + HOUR,
    ],
    ['nothing when the video can be played', { onlinePlayback: 'AVAILABLE' }, undefined],
  ])('is %s', (_case, fields, expected) => {
    expect(getVodReleaseScheduleAt({ ...vod, ...fields })).toBe(expected);
  });
});

test('a card uses the general release, else the first one', () => {
  const audio = release('AUDIO', HOUR);
  const general = release('GENERAL', HOUR);
  const upcomingReleases = [{ computedReleases: [audio, general] }];
  expect(getComputedRelease({ upcomingReleases })).toBe(general);
  expect(getComputedRelease({ computedReleases: [audio], upcomingReleases })).toBe(audio);
  expect(getComputedRelease({ computedReleases: [], upcomingReleases })).toBeNull();
  expect(getComputedRelease()).toBeNull();
});

test('prefers the description of a release over its translations', () => {
  const localisations = { localisedValues: { en: 'Premiere' } };
  expect(getUpcomingReleaseTagValue({ description: 'Gala', localisations }, 'en')).toBe('Gala');
  expect(getUpcomingReleaseTagValue({ description: '', localisations }, 'en')).toBe('Premiere');
  expect(getUpcomingReleaseTagValue({ localisations }, 'de')).toBeUndefined();
  expect(getUpcomingReleaseTagValue(null, 'en')).toBeNull();
});
