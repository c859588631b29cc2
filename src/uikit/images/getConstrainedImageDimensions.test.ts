import type { ImageSize } from '#/platform/image/types';
import { getConstrainedImageDimensions } from './getConstrainedImageDimensions';

type Args = Parameters<typeof getConstrainedImageDimensions>;

test.each<[string, Args, ImageSize]>([
  ['too wide', [400, 100, 220, 56], { width: 220, height: 55 }],
  ['narrow enough', [100, 100, 220, 56], { width: 56, height: 56 }],
  ['in pixels', [400, 100, 220, 56, 2], { width: 440, height: 110 }],
  ['without a height', [3, 0, undefined, 10], { width: 30, height: 10 }],
  ['not measured', [0, 0, 220, 56], { width: 0, height: 56 }],
])('an image that is %s', (_case, props, size) => {
  expect(getConstrainedImageDimensions(...props)).toEqual(size);
});
