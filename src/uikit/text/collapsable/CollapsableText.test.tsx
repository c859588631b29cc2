import { fireEvent, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

const element = (text: string) => pageElement('collapsableText', { text, expandNumberOfLines: 2 });
const getBody = () => screen.getAllByTestId('page-mapped-text-block')[0] ?? screen.root;
const layOutLines = (...lines: string[]) =>
  fireEvent(getBody(), 'textLayout', { nativeEvent: { lines: lines.map(text => ({ text })) } });
const layOutWidth = (width: number) =>
  fireEvent(getBody(), 'layout', { nativeEvent: { layout: { width } } });

function renderClipped() {
  const view = renderKitElement(element('one two three'));
  layOutWidth(50);
  layOutLines('one ', 'two ', 'three');
  layOutLines('one ', 'two');
  return view;
}

it('clips a long text, and expands and collapses it', () => {
  renderClipped();
  expect(getBody()).toHaveTextContent('one two');
  fireEvent.press(screen.getByRole('button', { name: 'More' }));
  expect(getBody()).toHaveTextContent('one two three');
  fireEvent.press(screen.getByRole('button', { name: 'Less' }));
  expect(getBody()).toHaveTextContent('one two');
});

it('starts again with another text', () => {
  renderClipped().update(element('other'));
  expect(screen.root).toHaveTextContent('other');
});

it('measures the full text again at another width', () => {
  renderClipped();
  layOutWidth(500);
  layOutLines('one two three');
  expect(screen.root).toHaveTextContent('one two three');
});
