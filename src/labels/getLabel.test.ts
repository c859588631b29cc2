import { setupTestLanguage } from '#/testing/setupTestLanguage';
import { getLabel, hasLabel } from './getLabel';
import { LABELS } from './LABELS';

test('returns the marked key during start-up', () => {
  expect(getLabel(LABELS.ok)).toBe('__##ok##__');
  expect(hasLabel(LABELS.ok)).toBe(false);
});

test.each([
  [
    'fills its placeholders',
    'seasonAndEpisodeNumber',
    { seasonNumber: 2, episodeNumber: 7 },
    'S2:E7',
  ],
  ['keeps what no token fills', 'didYouMean', {}, 'Did you mean {{email}}?'],
  ['may be empty', 'rokuTermsAndConditions', {}, ''],
  ['may be blank', 'noResultsFavouritesDescription', {}, '  '],
  ['shows its key when it is missing', 'save ', {}, '__##save ##__'],
  ['is not found in what every record has', 'constructor', {}, '__##constructor##__'],
  ['is empty without a key', undefined, {}, ''],
])('a label %s', (_case, key, tokens, text) => {
  setupTestLanguage();
  expect(getLabel(key, tokens)).toBe(text);
});

test("keeps the English text of the app's own labels that the label service lacks", () => {
  setupTestLanguage({ translations: { engagementPoll: 'Umfrage' } });
  const keys = [LABELS.engagementPoll, LABELS.engagementSend, LABELS.matchKeyMoments, LABELS.ok];
  expect(keys.map(key => getLabel(key))).toEqual(['Umfrage', 'Send', 'Key moments', '__##ok##__']);
});

test('replaces only the first occurrence, in token order, whatever the values contain', () => {
  setupTestLanguage({ translations: { both: '{{a}} {{b}} {{a}}' } });
  expect(getLabel('both', { a: '{{b}}', b: '$& {{a}}' })).toBe('$& {{a}} {{b}} {{a}}');
});

test('every label key has an English string, except those provided by the API', () => {
  setupTestLanguage();
  const missing = Object.values(LABELS).filter(key => getLabel(key).startsWith('__##'));
  expect(missing.sort()).toEqual([
    'embetNoResultsDescription',
    'enableSmartSubtitlesDescription',
    'episodeCountDual',
    'giveFeedback',
    'noLiveStatsDescription',
    'noResultsAthletes',
    'noResultsAthletesDescription',
    'noResultsBrowse',
    'noResultsBrowseDescription',
    'noResultsDescription',
    'noResultsEPGProgrammeList',
    'noResultsEPGProgrammeListDescription',
    'noResultsExternalEPG',
    'noResultsExternalEPGDescription',
    'noResultsHomeDescription',
    'noResultsLive',
    'noResultsLiveDescription',
    'noResultsNews',
    'noResultsNewsDescription',
    'noResultsSchedule',
    'noResultsScheduleDescription',
    'noStatsDescription',
    'seasonCountDual',
    'smartSubtitles',
    'videoCountDual',
  ]);
});
