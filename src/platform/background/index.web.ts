import type { SetBackgroundWork } from './types';

export { requestProgressNotification } from './requestProgressNotification';

/** A browser decides by itself how long a hidden page runs. */
export const setBackgroundWork: SetBackgroundWork = () => {};
