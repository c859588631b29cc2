import { Emitter } from '#/lib/Emitter';

/** Emits when the user, the profile or its permissions have changed: no open video may stay. */
export const viewerChange = new Emitter();
