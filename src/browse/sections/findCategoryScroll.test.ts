import type { ContentItem } from '#/content/types';
import { findCategoryScroll } from './findCategoryScroll';

const categories = ['A', 'B', 'C'].map(categoryId => ({ categoryId }));
const toChannels = (ids: string) =>
  [...ids].map((categoryId, id): ContentItem => ({ id, type: 'EPG', categoryId }));

test.each([
  ['AABBC', 'B', false, 175],
  ['AABBC', 'A', false, 15],
  // The last category, and one whose follower isn't there yet, may go on.
  ['AABBC', 'C', true, 335],
  ['AAB', 'B', true, 175],
  // Categories without channels take no room.
  ['BBC', 'B', false, 15],
  ['AA', 'B', true, undefined],
])('in %s the category %s: may go on %s, begins at %s', (channels, id, isIncomplete, offset) => {
  expect(findCategoryScroll(categories, toChannels(channels), id)).toEqual({
    isIncomplete,
    offset,
  });
});
