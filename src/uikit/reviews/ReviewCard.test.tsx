import { screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';
import { getDateTime, getDuration, getTime } from './reviewDates';

jest.useFakeTimers();

const daysAgo = (days: number) => Date.now() - days * 86_400_000;

it.each([
  [daysAgo(3), 'en', '3 days ago'],
  [daysAgo(-1 / 12), 'en_US', 'in 2 hours'],
  [daysAgo(30.9), 'en', '4 weeks ago'],
  [daysAgo(31), 'en', '1 month ago'],
  [daysAgo(365), 'en', '11 months ago'],
  [new Date(daysAgo(366)).toISOString(), 'de', 'vor 1 Jahr'],
  ['Yesterday', 'en', 'Yesterday'],
  [undefined, 'en', ''],
])('shows the time %s in %s as "%s"', (createdAt, language, expected) => {
  renderKitElement(pageElement('reviewCard', { language, review: { rating: 3.6, createdAt } }));
  expect(screen.getByTestId('review-card-timestamp')).toHaveTextContent(expected);
  expect(screen.getAllByTestId('rating-item-filled')).toHaveLength(4);
  expect(screen.getByLabelText('4 out of 5 stars')).toBeOnTheScreen();
});

it('formats durations and UTC times', () => {
  expect([-75, 3600, 24 * 3600].map(getDuration)).toEqual(['-01:15', '01:00:00', '00:00:00']);
  const time = Date.UTC(2024, 2, 1, 9, 5);
  expect(getTime(time, 'en_US', 3_600_000)).toMatch(/^8:05\sAM$/);
  expect(getDateTime(time, 'de_DE')).toBe('01.03.24, 09:05');
});
