import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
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

it('keeps typed text, and applies the value prop only while empty', () => {
  setupTestApp().render(<Caller />);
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

it('shows a single focus ring around the whole field', () => {
  setupTestApp().render(<QORTextInput {...inputs} />);
  const getRings = () => {
    const views = screen.root.findAll(({ type }) => typeof type === 'string');
    return views.filter(({ props }) => StyleSheet.flatten(props.style)?.outlineWidth > 0).length;
  };
  fireEvent(getField(), 'focus');
  expect(getRings()).toBe(1);
  expect(StyleSheet.flatten(getField().props.style).outlineWidth).toBe(0);
  fireEvent(getField(), 'blur');
  expect(getRings()).toBe(0);
});
