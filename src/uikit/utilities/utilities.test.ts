import { css } from './css';
import { getItemEndEdge, getItemStartEdge, isInElement } from './geometry';
import { getFavouriteOrWatchlistTtsLabel } from './getFavouriteOrWatchlistTtsLabel';
import { handleEnterAndSpace } from './handleEnterAndSpace';

it('joins only non-blank strings', () => {
  expect(css('a', '', ' ', 3, 'b')).toBe('a b');
});

it.each([
  ['Enter', 1, 0],
  [' ', 1, 1],
  ['Tab', 0, 0],
])('handles the key "%s"', (key, activations, cancellations) => {
  const callback = jest.fn();
  const event = { key, preventDefault: jest.fn(), stopPropagation: jest.fn() };
  handleEnterAndSpace(callback)(event);
  expect(callback).toHaveBeenCalledTimes(activations);
  expect(event.preventDefault).toHaveBeenCalledTimes(cancellations);
});

it('mirrors edges in RTL and counts an edge as outside', () => {
  const element = { getBoundingClientRect: () => ({ top: 0, bottom: 9, left: 2, right: 8 }) };
  expect([getItemStartEdge(element, true), getItemEndEdge(element, true)]).toEqual([8, 2]);
  expect([2, 3].map(clientX => isInElement({ clientX, clientY: 1 }, element))).toEqual([
    false,
    true,
  ]);
});

it.each([
  [true, 'Remove Final'],
  [false, 'Remove'],
])('uses the label with a title only if it is translated (%s)', (hasTranslation, expected) => {
  const labels = {
    ttsRemoveFromFavouritesWithTitle: { value: 'Remove Final', hasTranslation },
    removeFromFavourites: { value: 'Remove', hasTranslation: true },
  };
  expect(getFavouriteOrWatchlistTtsLabel(true, true, labels, false)).toBe(expected);
});
