import { setupTestApp } from '#/testing/setupTestApp';
import {
  getLanguageAppropriateCountLabel,
  getSeasonLabel,
} from './getLanguageAppropriateCountLabel';

beforeEach(() => void setupTestApp());

it('formats counts with the plural forms of the language', () => {
  expect(getLanguageAppropriateCountLabel('BASIC', 1)).toBe('1 video');
  expect(getLanguageAppropriateCountLabel('SERIES', 2)).toBe('2 Seasons');
  expect(getLanguageAppropriateCountLabel('BASIC', 0)).toBe('');
  expect(getSeasonLabel({ title: 'Spring', episodeCount: 2 })).toBe('Spring (2 Episodes)');
  expect(getSeasonLabel({ title: 'Spring' })).toBe('');
});
