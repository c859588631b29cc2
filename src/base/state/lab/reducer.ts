import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { LabActions } from './actions';
import { LabActionTypes } from './actions';
import type { LabState } from './types';

const labInitialState: LabState = {
  enableLabs: false,
  cardStyle: undefined,
  enableConvivaDebug: undefined,
  enableDebugPlayer: undefined,
  enableDownloadToGo: undefined,
  enableLiveActionSheet: undefined,
  enableMiniPlayer: undefined,
  enablePlugins: undefined,
  enableQA: undefined,
  enableTabletRotation: undefined,
  enableUserProfiles: undefined,
};

export function labReducer(state: LabState = labInitialState, action: AppAction): LabState {
  const { type, payload } = action as ActionOf<typeof LabActions>;
  if (type !== LabActionTypes.UPDATE) return state;
  const { key, value } = payload;
  return { ...state, [key]: value };
}
