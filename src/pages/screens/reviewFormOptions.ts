import type { ScreenOptions } from '#/platform/navigation/types';

/** The form has a title bar of its own. */
export const reviewFormOptions = (): ScreenOptions => ({ topBar: { visible: false } });
