import { createAction } from '#/base/createAction';
import type { NormalisedPlugin } from './types';

export const PluginsActionTypes = {
  FETCH_REQUEST: '[Plugins] FETCH_REQUEST',
  FETCH_SUCCESS: '[Plugins] FETCH_SUCCESS',
  FETCH_FAILURE: '[Plugins] FETCH_FAILURE',
  UPDATE_VIDEO_OVERLAY_TOKEN: '[Plugins] UPDATE_VIDEO_OVERLAY_TOKEN',
} as const;

export const PluginsActions = {
  fetchRequest: () => createAction(PluginsActionTypes.FETCH_REQUEST),
  fetchSuccess: (payload: { pluginInstanceId: string; plugin: NormalisedPlugin }) =>
    createAction(PluginsActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(PluginsActionTypes.FETCH_FAILURE),
  updateVideoOverlayToken: (payload: { videoOverlayToken: string }) =>
    createAction(PluginsActionTypes.UPDATE_VIDEO_OVERLAY_TOKEN, payload),
};
