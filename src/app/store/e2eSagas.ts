import type { Action } from '#/base/createAction';
import { saveE2EJsonData } from '#/base/e2eData';
import { type Watcher, watchEvery } from '#/base/watchers';
import { MenuActionTypes } from '#/flows/menu/actions';

// biome-ignore lint/correctness/useYield: a saga must be a generator even if it never yields.
function* recordPayload({ type, payload }: Action): Generator {
  saveE2EJsonData(type, payload);
}

/** Extra sagas that run in e2e builds only. */
export const E2ESagas: Watcher[] = [watchEvery(MenuActionTypes.FETCH_SUCCESS, recordPayload)];
