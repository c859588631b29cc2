import { getPopupStyle } from './getPopupStyle';

const LTR = { left: 'start', right: 'end' } as const;
const RTL = { left: 'end', right: 'start' } as const;

it.each([
  ['bottomMiddle', LTR, { start: 240, bottom: 68 }],
  ['topLeft', RTL, { end: 60, top: 45 }],
  ['centreRight', LTR, { end: 60 }],
  ['elsewhere', LTR, {}],
])('places a pop-up at %s', (position, sides, offsets) => {
  const style = getPopupStyle(position, { width: 800, height: 400 }, sides);
  expect(style).toEqual({ width: 320, maxHeight: 287, ...offsets });
});
