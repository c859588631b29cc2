import { act, screen } from '@testing-library/react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { Countdown } from './Countdown';

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2030, 4, 1) }));
afterEach(() => jest.useRealTimers());

const SECOND = 1000;
const DAY = 86_400 * SECOND;
const getUnits = () =>
  screen.getAllByRole('img').map(unit => unit.props['accessibilityLabel'].split(' ')[0]);

test('counts down to the start and calls onExpiry once', () => {
  const onExpiry = jest.fn();
  const startDate = Date.now() + 100 * DAY + 5 * SECOND;
  setupTestApp().render(<Countdown onExpiry={onExpiry} startDate={startDate} />);
  expect(getUnits()).toEqual(['100', '00', '00', '05']);
  act(() => jest.advanceTimersByTime(SECOND));
  expect(getUnits()).toEqual(['100', '00', '00', '04']);

  jest.setSystemTime(startDate);
  act(() => jest.advanceTimersByTime(SECOND));
  expect(getUnits()).toEqual(['00', '00', '00', '00']);
  act(() => jest.advanceTimersByTime(10 * SECOND));
  expect(onExpiry).toHaveBeenCalledTimes(1);
});
