import { act, type ReactNode } from 'react';
import { AppRegistry, StyleSheet } from 'react-native';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
Object.assign(document, { fonts: { status: 'loaded' } });
// Every character is ten pixels wide.
HTMLCanvasElement.prototype.getContext = (() => ({
  measureText: (text: string) => ({ width: text.length * 10 }),
})) as never;
const { renderLeanText } = require('./index.web') as typeof import('./index.web');

function render(element: ReactNode): HTMLElement {
  const page = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('lean', () => () => element);
  act(() => void AppRegistry.runApplication('lean', { rootTag: page }));
  return page;
}

const { font } = StyleSheet.create({ font: { fontFamily: 'Roboto', fontSize: 12 } });

it.each([
  ['Final', 50, 'Final'],
  ['Semi final', 70, 'Semi f…'],
  ['Semi final', 60, 'Semi…'],
  ['Goal 🥊', 65, 'Goal…'],
  ['Final', 5, '…'],
])('truncates %j to %d pixels', (children, room, expected) => {
  const page = render(renderLeanText({ styles: [font], isRTL: false, room, children }));
  expect(page.textContent).toBe(expected);
});
