import { textStore } from '#/platform/textStore';
import { toTextStore } from '#/platform/textStore/toTextStore';

/** Unencrypted storage: never store secrets here. */
export const keyValueStore = toTextStore(textStore);
