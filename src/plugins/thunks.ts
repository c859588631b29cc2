import type { AppThunk } from '#/base/store';
import { PluginsActions } from './actions';
import { PluginApi } from './api';
import { normalisePlugin } from './normalisePlugin';

export const PluginsThunks = {
  /** Resolves to whether this fetch succeeded; the slice's `error` is shared by all plugins. */
  fetchPlugin:
    ({ pluginInstanceId }: { pluginInstanceId: string }): AppThunk<Promise<boolean>> =>
    async dispatch => {
      dispatch(PluginsActions.fetchRequest());
      try {
        const plugin = normalisePlugin(await PluginApi.get(pluginInstanceId));
        dispatch(PluginsActions.fetchSuccess({ pluginInstanceId, plugin }));
        return true;
      } catch {
        dispatch(PluginsActions.fetchFailure());
        return false;
      }
    },
};
