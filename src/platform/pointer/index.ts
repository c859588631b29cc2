import type { Pointer } from './types';

export const pointer: Pointer = { isPossible: false, canHover: () => false };
