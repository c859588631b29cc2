import type { Step, Stop } from './types';

const stop = (name: string, screen: string, steps: Step[], more?: Partial<Stop>): Stop => ({
  name: `pages-${name}`,
  preset: 'pages',
  steps,
  screens: [screen],
  ...more,
});

const search: Step[] = [{ link: 'search' }, { waitFor: 'SEARCH_BAR_FIELD' }];
const grid = (id: number): Step => ({ link: `grid/${id}` });
const video = (id: number): Step => ({ open: 'cmsInterstitial', props: { id, type: 'VOD' } });
const reviews: Step[] = [video(900001), { press: 'tab-reviews' }];

export const pagesStops: Stop[] = [
  stop('search', 'cmsSearch', search, { preset: undefined }),
  stop('search-results', 'cmsSearch', [...search, { fill: 'SEARCH_BAR_FIELD', text: 'vallarin' }]),
  stop('search-empty', 'cmsSearch', [{ link: 'search?query=curling' }]),
  stop('search-filter', 'actionSheet', [...search, { press: 'SEARCH_FILTER_TOGGLE' }]),
  stop('grid', 'grid', [grid(1)]),
  stop('grid-posters', 'grid', [grid(1), { press: 'tab-2' }]),
  stop('grid-sort', 'actionSheet', [grid(3), { press: 'SEARCH_SORT_TOGGLE' }]),
  stop('grid-hero', 'grid', [grid(14)]),
  stop('grid-legacy', 'grid', [grid(5)]),
  stop('grid-error', 'grid', [grid(99)]),
  stop('video', 'cmsInterstitial', [video(900001)], { scrolls: 1 }),
  stop('video-upcoming', 'cmsInterstitial', [video(21308)]),
  stop('video-details', 'cmsInterstitial', [video(900001), { press: 'tab-details' }], {
    scrolls: 1,
  }),
  stop('reviews', 'cmsInterstitial', reviews, { scrolls: 1 }),
  stop('review-form', 'reviewUserForm', [...reviews, { press: 'button-writeReview' }]),
  stop('playlist', 'cmsPlaylist', [{ link: 'playlist/801' }]),
  stop('series', 'cmsSeason', [{ link: 'season/212' }], { scrolls: 1 }),
  stop('season', 'cmsSeason', [{ link: 'season/221' }], { preset: 'season-pages' }),
  stop('schedule', 'releases', [{ link: 'releases' }]),
  stop('by-type', 'contentManagementScreen', [
    { open: 'contentManagementScreen', props: { id: 802, type: 'playlist' } },
  ]),
];
