import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { backPress } from '#/platform/backPress';
import { setupTestApp } from '#/testing/setupTestApp';
import { ReviewManager } from './ReviewManager';
import { ReviewPopUp } from './ReviewPopUp';

const dismiss = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();
const toStore = jest.spyOn(ReviewManager, 'rateToStore').mockResolvedValue();
const withoutStore = jest.spyOn(ReviewManager, 'rateWithoutStore').mockResolvedValue();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it.each([
  ['I love it', 'review.popup.positive.click', 1, 0],
  ["It's okay", 'review.popup.negative.click', 0, 1],
  ['Close', 'review.popup.ask-again.click', 0, 0],
])('handles the "%s" button only once', (response, event, storeRatings, silentRatings) => {
  setupTestApp().render(<ReviewPopUp componentId="review" />);
  fireEvent.press(screen.getByText(response));
  fireEvent.press(screen.getByText('I love it'));
  act(() => jest.advanceTimersByTime(600));
  expect(dismiss.mock.calls).toEqual([['review']]);
  expect(track.mock.calls).toEqual([[event]]);
  expect(toStore).toHaveBeenCalledTimes(storeRatings);
  expect(withoutStore).toHaveBeenCalledTimes(silentRatings);
});

it('treats a back press like the close button', () => {
  const listen = jest.spyOn(backPress, 'addListener');
  setupTestApp().render(<ReviewPopUp componentId="review" />);
  expect(listen.mock.lastCall?.[0]()).toBe(true);
  expect(track.mock.calls).toEqual([['review.popup.ask-again.click']]);
});
