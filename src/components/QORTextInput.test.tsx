import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { openTestApp } from '#/navigation/openTestApp';
import { QORTextInput } from './QORTextInput';

const inputs = { accessibilityLabel: 'Name', showClearButton: true, showLetterCount: true };
const getField = () => screen.getByLabelText('Name');

const onChangeText = jest.fn();
let setValue: (value: string) => void;

function Caller() {
  const [value, set] = useState('');
  setValue = set;
  return <QORTextInput {...inputs} maxLength={64} onChangeText={onChangeText} value={value} />;
}

it('keeps what was typed, and takes the value of its caller only while it is empty', () => {
  openTestApp().draw(<Caller />);
  expect(screen.getByText('64')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();

  fireEvent.changeText(getField(), 'Ten lettrs');
  expect(screen.getByText('54')).toBeTruthy();
  act(() => setValue('Other'));
  expect(getField().props.value).toBe('Ten lettrs');

  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(getField().props.value).toBe('');
  act(() => setValue('Third'));
  expect(getField().props.value).toBe('Third');
  expect(onChangeText.mock.calls).toEqual([['Ten lettrs'], ['']]);
});
