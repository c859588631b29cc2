import { setDeviceStyle } from './deviceLayout';

it('returns no styles from a map that is not keyed by device type', () => {
  expect(setDeviceStyle({ mobile: { a: 1 }, tablet: { a: 2 } })).toEqual({ a: 1 });
  expect(setDeviceStyle({ mobile: {}, b: {}, c: {}, d: {} })).toEqual({});
});
