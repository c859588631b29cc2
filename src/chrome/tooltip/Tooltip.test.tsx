import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { eventBus } from '#/base/eventBus';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { setupTestApp } from '#/testing/setupTestApp';
import { Tooltip } from './Tooltip';

const dismiss = jest.spyOn(NavigationWrapper, 'dismissOverlay').mockReturnValue();
const onPress = jest.fn();

function open(place: { x: number; y: number }) {
  setupTestApp().render(
    <Tooltip
      {...place}
      Component={<Text>Tap here</Text>}
      componentId="tip"
      height={20}
      onPress={onPress}
      width={40}
    />,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it.each([
  ['its content', () => fireEvent.press(screen.getByText('Tap here')), 1],
  ['what lies around it', () => fireEvent.press(screen.getByLabelText('Close')), 0],
  ['a turn of the device', () => eventBus.emit('OrientationChange', {}), 0],
])('%s closes it', (_what, touch, presses) => {
  open({ x: 100, y: 300 });
  act(() => void touch());
  act(() => void jest.advanceTimersByTime(300));
  expect(dismiss.mock.calls).toEqual([['tip']]);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

it('dismisses immediately without an anchor position instead of blocking the screen', () => {
  open({ x: 0, y: 300 });
  expect(screen.queryByText('Tap here')).toBeNull();
  expect(dismiss).toHaveBeenCalledTimes(1);
});
