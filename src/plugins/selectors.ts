import type { RootState } from '#/base/store';

const getState = (state: RootState) => state.plugins;
const getVideoOverlayTokenState = (state: RootState) => getState(state).videoOverlayToken;

function getPlugin(state: RootState, pluginId: string) {
  const { plugins } = getState(state);
  // The id comes from links.
  return Object.hasOwn(plugins, pluginId) ? plugins[pluginId] : undefined;
}

/** Each selector reads a single field, so none needs memoisation. */
export const PluginSelectors = {
  getState,
  getPlugin,
  getVideoOverlayTokenState,
  makeGetState: () => getState,
  makeGetVideoOverlayTokenState: () => getVideoOverlayTokenState,
};
