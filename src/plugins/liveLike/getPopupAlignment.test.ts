import { getPopupAlignment } from './getPopupAlignment';

const LTR = { left: 'start', right: 'end' } as const;
const RTL = { left: 'end', right: 'start' } as const;

it.each([
  ['bottomMiddle', LTR, 'flex-end', 'center'],
  ['topLeft', RTL, 'flex-start', 'flex-end'],
  ['centreRight', LTR, 'center', 'flex-end'],
  ['elsewhere', LTR, 'center', 'flex-start'],
])('places a pop-up at %s', (position, sides, justifyContent, alignItems) => {
  expect(getPopupAlignment(position, sides)).toEqual({ justifyContent, alignItems });
});
