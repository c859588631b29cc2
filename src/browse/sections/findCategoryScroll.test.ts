import type { ContentItem } from '#/content/types';
import { findCategoryScroll } from './findCategoryScroll';

const categories = ['A', 'B', 'C'].map(categoryId => ({ categoryId }));
const toChannels = (ids: string) =>
  [...ids].map((categoryId, id): ContentItem => ({ id, type: 'EPG', categoryId }));

test.each([
  ['AABBC', 'B', false, 175],
  ['AABBC', 'A', false, 15],
  // The last category, or one whose successor isn't loaded yet, may be incomplete.
  ['AABBC', 'C', true, 335],
  ['AAB', 'B', true, 175],
  // Categories without channels take up no space.
  ['BBC', 'B', false, 15],
  ['AA', 'B', true, undefined],
])('channels %s, category %s: incomplete %s, offset %s', (channels, id, isIncomplete, offset) => {
  expect(findCategoryScroll(categories, toChannels(channels), id)).toEqual({
    isIncomplete,
    offset,
  });
});
