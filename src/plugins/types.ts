import type { PluginDisplayMode, PluginSubType, PluginType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';

export interface PluginTheme {
  textColour?: string;
  selectedColour?: string;
  backgroundColour?: string;
  primaryColour?: string;
  secondaryBackgroundColour?: string;
  correctAnswerColour?: string;
  incorrectAnswerColour?: string;
}

export interface PluginPayload {
  /** The page's URL; may contain "{{lang}}". */
  pluginSource?: string;
  /** The engagement service's client id, and the key of the user's token for it. */
  clientId?: string;
  /** A secret: it obtains any user's engagement profile. */
  apiAccessToken?: string;
  displayMode?: PluginDisplayMode;
  /** A `LiveLikePopupPosition` value. */
  popupPosition?: string;
  pluginRank?: number | string;
  displayUsernames?: boolean | string;
  theme?: PluginTheme;
}

export interface PluginAddOn {
  name?: string;
  url?: string;
}

export interface PluginConfiguration {
  brelvaMatchId?: string;
  customProgramId?: string;
  addOns?: PluginAddOn[];
}

/** A plugin as the API sends it. */
export interface PluginRecord {
  id: ContentId;
  name?: string;
  type?: PluginType;
  subtype?: PluginSubType;
  /** A string holds JSON. */
  payload?: PluginPayload | string;
  configuration?: PluginConfiguration;
}

/** A plugin whose payload is parsed and whose fields are checked. */
export interface NormalisedPlugin extends PluginRecord {
  payload?: PluginPayload;
}

export interface MatchEventsPluginConfig {
  pubnubSubscribeKey: string;
  pubnubChannelName: string;
  /** Undefined in the e2e environment. */
  apiHost?: string;
}

export interface PluginsState {
  /** The last fetch of any plugin failed. */
  error: boolean;
  isFetching: boolean;
  /** By the id that each was fetched with. */
  plugins: Record<string, NormalisedPlugin>;
  /** The betting service's user token. */
  videoOverlayToken?: string;
}
