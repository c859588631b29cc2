import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { NavigationState } from '#/navigation/NavigationState';
import { trackCarouselPagination, trackClick } from './trackClick';

it.each([
  ['favourites', 'favorites.card.click', 'favorites.more'],
  ['search', 'search.results.click', 'search.results'],
  ['home', 'carousel.card.click', 'carousel.pagination.next'],
  [undefined, undefined, undefined],
])('tracks card clicks and pagination on the screen %p', (screen, click, page) => {
  jest.spyOn(NavigationState, 'componentName', 'get').mockReturnValue(screen);
  const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
  track.mockClear();
  trackClick({ id: 1 });
  trackCarouselPagination({ bucketId: 2 });
  const events = [click, page].filter(Boolean);
  expect(track.mock.calls.map(([event]) => event)).toEqual(events);
});
