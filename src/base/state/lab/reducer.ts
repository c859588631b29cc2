import type { AppAction } from '#/base/store';
import { LabActionTypes } from './actions';
import type { LabState, LabUpdate } from './types';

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
  if (action.type !== LabActionTypes.UPDATE) return state;
  const { key, value } = (action as { payload: LabUpdate }).payload;
  return { ...state, [key]: value };
}
