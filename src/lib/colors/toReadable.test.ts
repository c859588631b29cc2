import { toReadable } from './toReadable';

it.each([
  ['a colour that is read well stays', '#ffd400', '#101010', '#ffd400'],
  ['a dark red on black grows lighter', '#d20a0a', '#1c1c1c', 'rgba(255, 49, 49, 1)'],
  ['a light blue on white grows darker', '#9ecbff', '#ffffff', 'rgba(87, 112, 140, 1)'],
  ['a colour that nobody knows stays', 'tomato', '#000000', 'tomato'],
])('%s', (_case, color, background, result) => {
  expect(toReadable(color, background)).toBe(result);
});
