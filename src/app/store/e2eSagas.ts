import type { Action } from '#/base/createAction';
import { saveE2EJsonData } from '#/base/e2eData';
import { type Watcher, watchEvery } from '#/base/watchers';
import { MenuActionTypes } from '#/flows/menu/actions';

// biome-ignore lint/correctness/useYield: an effect handler is a generator also when it waits for nothing.
function* recordPayload({ type, payload }: Action): Generator {
  saveE2EJsonData(type, payload);
}

/** Runs beside the other effect handlers in a build for automated runs, and only there. */
export const E2ESagas: Watcher[] = [watchEvery(MenuActionTypes.FETCH_SUCCESS, recordPayload)];
