import { Text } from 'react-native';
import { LanguageSelectors } from '#/labels/language/selectors';
import { setupTestApp } from '#/testing/setupTestApp';
import { extractNodeText } from '#/text/extractNodeText';
import { extractTextBlocks } from './extractTextBlocks';
import {
  getSeasonEpisodeAccessibilityLabel,
  getTimeAccessibilityLabel,
  normalizeTime,
} from './spokenText';

beforeEach(() => void setupTestApp());

it.each([
  ['1:05', '1 minute, 5 seconds'],
  ['0:00', '0 seconds'],
  ['1:01:00', '1 hour, 1 minute'],
  ['90:00', '90 minutes'],
  ['100:00', '100:00'],
  ['', ''],
])('announces the time %p as %p', (clock, words) => {
  expect(getTimeAccessibilityLabel(clock)).toBe(words);
});

it('uses the plural rules of the language', () => {
  jest.spyOn(LanguageSelectors, 'getLanguagePrefix').mockReturnValueOnce('ar');
  expect(getTimeAccessibilityLabel('11:05')).toBe('11 minute, 5 seconds');
});

it('spells out seasons, episodes and units', () => {
  expect(getSeasonEpisodeAccessibilityLabel('The Road S01E02')).toBe(
    'The Road Season 01, Episode 02',
  );
  expect(getSeasonEpisodeAccessibilityLabel('s 1: e 12')).toBe('Season 1, Episode 12');
  expect(getSeasonEpisodeAccessibilityLabel('Fights 2024')).toBe('Fights 2024');
  expect(normalizeTime('1h 20 m of 4 more')).toBe('1 hours 20 minutes of 4 more');
});

it('extracts text from React nodes and from page text blocks', () => {
  const block = (text: string, inner?: object) => ({
    $type: 'textBlock',
    attributes: { text, inner },
  });
  const page = [
    { $type: 'card', attributes: { title: block('One', block('Hidden')) } },
    [block('Two')],
  ];
  expect(extractTextBlocks(page)).toEqual(['One', 'Two']);
  const node = [<Text key="a">{['Round ', 3]}</Text>, null, false, '!'];
  expect(extractNodeText(node)).toBe('Round 3!');
});
