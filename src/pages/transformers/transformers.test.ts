/*
 * Checks the transformers on small hand-made elements: buttons and progress bars against recorded
 * heartbeats, texts and dates by format and locale, an icon's pipeline, a date slider and the
 * watch context. The heartbeat cases share one video, 12, which is episode 5 of season 2 in series
 * 42, so the expected ids and numbers trace back to `inSeries` and `watched`.
 */
import type { Heartbeat, HeartbeatState } from '#/content/heartbeats/types';
import { pageElement as element } from '#/testing/renderKitElement';
import type { CMSElement } from '#/uikit/elements/types';
import { NULL_ELEMENT } from '../engine/elements';
import { makeButtonTransformer } from './buttonTransformer';
import { DateSliderStepType, makeDateSliderTransformer } from './dateSliderTransformer';
import { applyTransformRule } from './iconTransformer';
import { makeProgressBarTransformer } from './progressBarTransformer';
import { formatDate, formatTextBlock } from './textBlockTransformer';
import { transformWatchContext } from './transformWatchContext';

/**
 * The cases that ask for video 11 and expect 12 have only the series id, 42, in common with this
 * heartbeat.
 */
const inSeries = [
  { type: 'SERIES', id: 42 },
  { type: 'SEASON', id: 7, seasonNumber: 2, episodeNumber: 5 },
];
/**
 * The duration matters for a finished video: without it, the progress bar would stay.
 */
const watched = (watchStatus: string, watchProgress = 90): HeartbeatState => ({
  12: {
    id: 12,
    watchStatus,
    watchProgress,
    watchedAt: 1,
    metadata: { duration: 600, title: 'Round 5' },
    contentContext: inSeries,
  } as Heartbeat,
});

/**
 * Both objects are spread last, so a case can override the progress of 0 with `data`, or the
 * action itself with `attributes`.
 */
const play = (label: string, data: object = {}, attributes: object = {}) =>
  element('button', {
    label,
    action: { type: 'play', data: { id: 12, progress: 0, ...data } },
    ...attributes,
  });
const list = (...buttons: CMSElement[]) => element('buttonList', { buttons });
/**
 * The outer button is what an unwatched or a finished video shows; the nested list is for a
 * started one.
 */
const withStates = play('play', {}, { clientSideState: [list(play('resume'), play('restart'))] });
/**
 * Video, progress and episode number have to change together: `episode(11, 0, '4')` is expected to
 * become `episode(12, 90, '5')`.
 */
const episode = (videoId: number, progress: number, number: string) =>
  play(
    'continueWithEpisodeInformation',
    { type: 'season', seriesId: 42, videoId, progress },
    { tokens: [{ key: 'episodeNumber', value: number }] },
  );

// Each row holds a title, the button, the heartbeats and the expected element. For a finished
// video `restart` disappears, while `resume` turns into `play` and its progress of 5 goes back to
// 0.
test.each([
  ['an unwatched video keeps its button', withStates, {}, withStates],
  [
    'a started video offers resume and restart',
    withStates,
    watched('IN_PROGRESS'),
    list(play('resume', { progress: 90 }), play('restart')),
  ],
  ['a video at 0 offers play', withStates, watched('IN_PROGRESS', 0), list(play('play'))],
  ['a finished video keeps play', withStates, watched('FULLY_WATCHED'), withStates],
  ['a finished video has no restart', play('restart'), watched('FULLY_WATCHED'), NULL_ELEMENT],
  [
    'resume becomes play at the end',
    play('resume', { progress: 5 }),
    watched('FULLY_WATCHED'),
    play('play'),
  ],
  [
    'a series continues with the last episode',
    episode(11, 0, '4'),
    watched('IN_PROGRESS'),
    episode(12, 90, '5'),
  ],
  [
    'a season resumes the episode that the progress belongs to',
    play('resume', { type: 'season', seriesId: 42, videoId: 11 }),
    watched('IN_PROGRESS'),
    play('resume', { type: 'season', seriesId: 42, videoId: 12, progress: 90 }),
  ],
])('%s', (_title, button, heartbeats, expected) => {
  expect(makeButtonTransformer(button, {}, undefined, heartbeats).element).toEqual(expected);
});

test('a progress bar appears for a started video and goes for a finished one', () => {
  // The bar starts hidden, so the first check also covers the removal of `display`. Its id is
  // text, which finds the numeric key 12 because object keys are strings.
  const bar = element('progressBar', { id: '12' }, { display: 'none' });
  const transform = (heartbeats: HeartbeatState) =>
    makeProgressBarTransformer(bar, {}, heartbeats).element;
  expect(transform(watched('IN_PROGRESS'))).toEqual(
    element('progressBar', { id: '12', progress: 90 }, {}),
  );
  expect(transform(watched('FULLY_WATCHED'))).toBe(NULL_ELEMENT);
  // `toBe` compares identity: without progress the bar itself comes back. The line after it makes
  // sure that no call changed the bar's style in place.
  expect(transform(watched('IN_PROGRESS', 0))).toBe(bar);
  expect(bar.style).toEqual({ display: 'none' });
});

// The rows cover a locale with an underscore, one with a script and an `@` part, and an empty one
// that falls back to `en-US`. Text that isn't a date comes back as it was.
test.each([
  ['2024-03-01', 'de_DE', '1. März'],
  ['2024-03-01', 'zh_Hans_CN@calendar=x', '3月1日'],
  ['2024-03-01', '', 'March 1'],
  ['soon', 'en_US', 'soon'],
])('formats %s for the locale "%s" as %s', (text, locale, expected) => {
  expect(formatDate(text, { month: 'long', day: 'numeric' }, locale)).toBe(expected);
});

// `SERIES_42_TITLE` is resolved through the heartbeat's series context and yields the title of the
// video watched, `Round 5`.
test.each([
  [{ format: 'language', text: 'pt_BR' }, 'PT'],
  [{ format: 'daysUntil', text: '3' }, '3'],
  [
    { format: 'client-replace', text: 'a', 'client-replace': { text: 'SERIES_42_TITLE' } },
    'Round 5',
  ],
  [{ format: 'client-replace', text: 'a', 'client-replace': { text: 'constructor' } }, 'a'],
])('the text block %j shows %s', (attributes, text) => {
  expect(
    formatTextBlock(element('textBlock', attributes), watched('IN_PROGRESS')).attributes,
  ).toMatchObject({ text });
});

test("an icon's pipeline changes only text that is present", () => {
  // `size` holds a number and `absent` isn't on the icon. `toStrictEqual` would also fail on a key
  // added with the value undefined, which `toEqual` lets pass.
  const pipeline = ['icon', 'size', 'absent'].map(field => ({ field, steps: ['no-whitespace'] }));
  const icon = {
    ...element('icon', { icon: 'Star Outlined', size: 24 }),
    _transform: { pipeline },
  };
  expect(applyTransformRule(icon).attributes).toStrictEqual({ icon: 'StarOutlined', size: 24 });
});

test("a date slider's arrows cross the end of the year", () => {
  const arrow = (data?: object) => element('button', { action: { type: 'FETCH_VIEW', data } });
  const slider = element('dateSlider', {
    back: arrow(),
    text: element('textBlock'),
    forward: arrow(),
  });
  // The steps count from the first of the month. From 31 December, a plain step back would give 31
  // November, which runs over into December again.
  const transform = makeDateSliderTransformer(
    new Date('2024-12-31T23:00:00Z'),
    DateSliderStepType.MONTH,
  );
  expect(transform(slider, {}).element.attributes).toEqual({
    back: arrow({ from: '2024-11-01T00:00:00' }),
    text: element('textBlock', { text: '2024-12-01T00:00:00.000' }),
    forward: arrow({ from: '2025-01-01T00:00:00' }),
  });
});

test('a series page adds its series to a watch context once', () => {
  const elements = [element('series', { id: 5, title: 'Rivals' })];
  const contexts = transformWatchContext([], elements);
  expect(contexts).toEqual([{ id: '5', type: 'SERIES', seriesTitle: 'Rivals' }]);
  // The second run gets the first one's result and must return that very array.
  expect(transformWatchContext(contexts, elements)).toBe(contexts);
  expect(transformWatchContext(undefined, elements)).toBeUndefined();
});
