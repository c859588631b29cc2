import { setDeviceStyle } from './deviceLayout';

it('takes no styles from a map that is none of device kinds', () => {
  expect(setDeviceStyle({ mobile: { a: 1 }, tablet: { a: 2 } })).toEqual({ a: 1 });
  expect(setDeviceStyle({ mobile: {}, b: {}, c: {}, d: {} })).toEqual({});
});
