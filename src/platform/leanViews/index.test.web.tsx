import { StyleSheet } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';

Object.assign(document, { fonts: { status: 'loaded' } });
// Every character is ten pixels wide.
HTMLCanvasElement.prototype.getContext = (() => ({
  measureText: (text: string) => ({ width: text.length * 10 }),
})) as never;
const { renderLeanText } = require('./index.web') as typeof import('./index.web');

const { font } = StyleSheet.create({ font: { fontFamily: 'Roboto', fontSize: 12 } });

it.each([
  ['Final', 50, 'Final'],
  ['Semi final', 70, 'Semi f…'],
  ['Semi final', 60, 'Semi…'],
  ['Goal 🥊', 65, 'Goal…'],
  ['Final', 5, '…'],
])('truncates %j to %d pixels', (children, room, expected) => {
  const page = renderInPage(() => renderLeanText({ styles: [font], isRTL: false, room, children }));
  expect(page.textContent).toBe(expected);
});
