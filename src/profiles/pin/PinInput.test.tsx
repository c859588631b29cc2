import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { ActionSheetPinInput, type PinAttempt } from './ActionSheetPinInput';

function open() {
  const apiCall = jest.fn((_attempt: PinAttempt) => undefined);
  const dismiss = jest.fn();
  setupTestApp().render(
    <ActionSheetPinInput actionButtonText="Verify" apiCall={apiCall} dismiss={dismiss} />,
  );
  return {
    apiCall,
    type: (text: string) => fireEvent.changeText(screen.getByLabelText('PIN'), text),
    getCode: () => screen.getByLabelText('PIN').props['value'],
    submit: () => fireEvent.press(screen.getByRole('button', { name: 'Verify' })),
  };
}

it('accepts only digits, up to the number of boxes', () => {
  const { getCode, type } = open();
  type('1a 2');
  expect(getCode()).toBe('12');
  type('123456');
  expect(getCode()).toBe('12');
  expect(screen.getAllByText('•')).toHaveLength(2);
});

it('pressing a digit deletes it and the digits after it', () => {
  const { apiCall, getCode, submit, type } = open();
  type('1234');
  fireEvent.press(screen.getByLabelText('Enter pin digit 2'));
  expect(getCode()).toBe('1');
  submit();
  expect(apiCall).not.toHaveBeenCalled();
});

it('clears a rejected code, and says so', () => {
  const { apiCall, getCode, submit, type } = open();
  type('1234');
  submit();
  expect(apiCall).toHaveBeenCalledWith(expect.objectContaining({ pin: '1234' }));
  act(() => apiCall.mock.lastCall?.[0].onError());
  expect(getCode()).toBe('');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith(
    'Invalid PIN',
    { queue: false },
  );
});
