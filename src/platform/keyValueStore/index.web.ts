import { textStore } from '#/platform/textStore';
import { toTextStore } from '#/platform/textStore/toTextStore';

/** Plain storage: nothing secret belongs here. */
export const keyValueStore = toTextStore(textStore);
