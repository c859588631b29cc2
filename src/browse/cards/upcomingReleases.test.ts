import type { ComputedRelease } from '#/content/releases';
import { setupTestApp } from '#/testing/setupTestApp';
import { getComputedReleaseForContent, getUpcomingReleaseTag } from './upcomingReleases';

const past = '2026-03-01T12:00:00Z';
const general = (scheduledAt: string, computedState = 'PLANNED') =>
  ({ type: 'GENERAL', computedState, scheduledAt }) as ComputedRelease;

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2026-03-07T22:00:00Z') });
  setupTestApp();
});
afterEach(() => jest.useRealTimers());

it.each<[string | undefined, ComputedRelease[] | undefined]>([
  [undefined, undefined],
  [undefined, []],
  [undefined, [general(past, 'PAST')]],
  ['New release', [general(past, 'RECENT')]],
  ['Releasing Today', [general('2026-03-07T23:00:00Z')]],
  ['Releasing Tomorrow', [general('2026-03-08T01:00:00Z')]],
  ['Released in 5 days', [general('2026-03-12T01:00:00Z')]],
  ['Coming soon', [general('2026-03-12T01:00:00Z', 'WAITING')]],
  ['PREMIERE', [{ type: 'PREMIERE', scheduledAt: past }, general('2026-03-12T01:00:00Z')]],
])('returns the tag %s', (text, releases) => {
  expect(getUpcomingReleaseTag(releases)).toBe(text);
});

it('falls back to the first upcoming release only when computedReleases is missing', () => {
  const upcomingReleases = [{ computedReleases: [general(past)] }];
  expect(getComputedReleaseForContent({ upcomingReleases })).toEqual([general(past)]);
  expect(getComputedReleaseForContent({ computedReleases: [], upcomingReleases })).toEqual([]);
  expect(getComputedReleaseForContent(undefined)).toEqual([]);
});
