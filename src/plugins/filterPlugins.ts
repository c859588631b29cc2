import { PluginDisplayMode, PluginSubType, PluginType } from '#/content/pageVocabulary';
import type { NormalisedPlugin } from './types';
import { LiveLikePopupPosition } from './vocabulary';

type Test = (plugin: NormalisedPlugin) => boolean;

const isValidIframePlugin: Test = ({ type, payload }) =>
  type === PluginType.IFRAME && !!payload?.pluginSource;

const isValidLiveLikePlugin: Test = ({ type, payload }) =>
  type === PluginType.LIVELIKE && !!payload?.clientId;

export const isValidBrelvaPlugin: Test = ({ type, configuration }) =>
  type === PluginType.BRELVA && !!configuration?.brelvaMatchId;

const shouldShowLiveLikePopups: Test = ({ payload }) =>
  !!payload?.popupPosition && payload.popupPosition !== LiveLikePopupPosition.NONE;

const isShownIn =
  (mode: PluginDisplayMode): Test =>
  ({ payload }) =>
    payload?.displayMode === mode || payload?.displayMode === PluginDisplayMode.ALL;

const isPortraitPlugin = isShownIn(PluginDisplayMode.PORTRAIT);
const isLandscapePlugin = isShownIn(PluginDisplayMode.LANDSCAPE);
const isSidebarPlugin: Test = ({ subtype }) => subtype === PluginSubType.SIDEBAR;
const isOverlayPlugin: Test = ({ subtype }) => subtype === PluginSubType.OVERLAY;

const isPanelPlugin: Test = plugin =>
  isSidebarPlugin(plugin) &&
  (isValidIframePlugin(plugin) || isValidLiveLikePlugin(plugin) || isValidBrelvaPlugin(plugin));

/** An unreadable rank goes last. */
function getRank({ payload }: NormalisedPlugin): number {
  const rank = Number.parseFloat(String(payload?.pluginRank));
  return Number.isFinite(rank) ? rank : Number.MAX_SAFE_INTEGER;
}

const byRank = (one: NormalisedPlugin, other: NormalisedPlugin) => getRank(one) - getRank(other);

/** The tabs under the player. */
export const filterVideoDetailsPlugins = (plugins: NormalisedPlugin[] = []) =>
  plugins.filter(plugin => isPanelPlugin(plugin) && isPortraitPlugin(plugin)).sort(byRank);

/** The tabs beside the full-screen player. */
export const filterSidebarPlugins = (plugins: NormalisedPlugin[] = []) =>
  plugins.filter(plugin => isPanelPlugin(plugin) && isLandscapePlugin(plugin)).sort(byRank);

/** The pages and pop-ups over the full-screen player. */
export const filterOverlayPlugins = (plugins: NormalisedPlugin[] = []) =>
  plugins.filter(
    plugin =>
      (isValidIframePlugin(plugin) && isOverlayPlugin(plugin)) ||
      (isValidLiveLikePlugin(plugin) && shouldShowLiveLikePopups(plugin)),
  );
