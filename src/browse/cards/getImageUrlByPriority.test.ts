import { getImageUrlByPriority } from './getImageUrlByPriority';

const all = { posterUrl: 'poster', titleImageUrl: 'title', thumbnailUrl: 'thumbnail' };

it.each([
  [['TITLE_IMAGE', 'POSTER'], all, 'title'],
  [['TITLE_IMAGE', 'POSTER'], { ...all, titleImageUrl: '' }, 'poster'],
  [['TITLE_IMAGE', 'HOLOGRAM', 'POSTER'], { thumbnailUrl: 'thumbnail' }, 'thumbnail'],
  [[], all, 'thumbnail'],
  [undefined, all, 'thumbnail'],
  [['TITLE_IMAGE'], { ...all, isPoster: true }, 'poster'],
  [['TITLE_IMAGE'], { ...all, isPoster: true, posterUrl: '' }, 'thumbnail'],
  [['THUMBNAIL'], {}, undefined],
])('applies the priority %j to %j', (artworkPriority, artwork, url) => {
  expect(getImageUrlByPriority({ ...artwork, artworkPriority })).toBe(url);
});
