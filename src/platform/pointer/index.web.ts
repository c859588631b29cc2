import type { Pointer } from './types';

/** A window this narrow is treated as a phone, with no hover effects. */
const PHONE = '(max-width: 767px)';

export const pointer: Pointer = {
  isPossible: true,
  canHover: () =>
    !matchMedia(PHONE).matches && matchMedia('(hover: hover) and (pointer: fine)').matches,
};
