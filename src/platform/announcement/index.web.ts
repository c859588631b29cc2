import type { UseAnnouncement } from './types';

/** Browsers announce an element's own role or live region. */
export const useAnnouncement: UseAnnouncement = () => {};
