import { memo } from 'react';
import { View } from 'react-native';
import { pickProps } from './pickProps';

const context = { key: 'elements[0]' };

it('strips page data that poses as a callback, ref or component', () => {
  const written = {
    context: 'elements[1]',
    onAction: 'buy()',
    onPress: 'buy()',
    navigationWrapper: 'iframe',
    elementRef: 'button',
    ref: 'button',
    href: 'https://elsewhere.example',
    style: 'wide',
  };
  const props = { ...written, text: 'Watch', only: 'text' };
  expect(pickProps(props as never)).toEqual({
    context: { key: '' },
    text: 'Watch',
    only: 'text',
  });
});

it('passes through the callbacks, refs and components of the app itself', () => {
  const code = { onPress: () => {}, navigationWrapper: memo(View), elementRef: { current: null } };
  const props = { context, onAction: () => {}, style: { size: 2 }, ...code };
  expect(pickProps(props)).toBe(props);
});
