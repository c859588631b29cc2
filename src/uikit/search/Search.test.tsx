import { fireEvent, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

const search = (value: string) => pageElement('search', { value, action: { data: { url: 'u' } } });

it('emits what is typed, keeps it over a late value, and clears on an empty one', () => {
  const { onAction, update } = renderKitElement(search('a'));
  fireEvent.changeText(screen.getByDisplayValue('a'), 'abc');
  expect(onAction).toHaveBeenCalledWith({ type: 'search', data: { url: 'u', query: 'abc' } });
  update(search('ab'));
  expect(screen.getByDisplayValue('abc')).toBeOnTheScreen();
  update(search(''));
  expect(screen.queryByDisplayValue('abc')).toBeNull();
});
