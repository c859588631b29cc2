import type { Pointer } from './types';

/** A window this narrow is a phone's, where nothing answers to a pointer. */
const PHONE = '(max-width: 767px)';

export const pointer: Pointer = {
  isPossible: true,
  canHover: () =>
    !matchMedia(PHONE).matches && matchMedia('(hover: hover) and (pointer: fine)').matches,
};
