import type { ActionOf } from '#/base/createAction';
import { type PluginsActions, PluginsActionTypes } from './actions';
import type { PluginsState } from './types';

const initialState: PluginsState = { error: false, isFetching: false, plugins: {} };

export function pluginsReducer(
  state = initialState,
  { type, payload }: ActionOf<typeof PluginsActions>,
): PluginsState {
  switch (type) {
    case PluginsActionTypes.FETCH_REQUEST:
      return { ...state, error: false, isFetching: true };
    case PluginsActionTypes.FETCH_SUCCESS: {
      const plugins = { ...state.plugins, [payload.pluginInstanceId]: payload.plugin };
      return { ...state, error: false, isFetching: false, plugins };
    }
    case PluginsActionTypes.FETCH_FAILURE:
      return { ...state, error: true, isFetching: false };
    case PluginsActionTypes.UPDATE_VIDEO_OVERLAY_TOKEN:
      return { ...state, videoOverlayToken: payload.videoOverlayToken };
    default:
      return state;
  }
}
