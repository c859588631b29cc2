import type { ComponentType } from 'react';
import type { ContentId } from '#/content/types';

/** A plugin as the web service attaches it to a video. */
export interface PluginRecord {
  id: ContentId;
  name?: string;
  /** A `PluginType` value. */
  type?: string;
  subtype?: string;
  /** The web service may send it as JSON text. */
  payload?: unknown;
  configuration?: { brelvaMatchId?: string; [key: string]: unknown } | null;
}

/** Plugins that are views of their own; all others are web pages. */
export const PluginType = { BRELVA: 'BRELVA', LIVELIKE: 'LIVELIKE' } as const;

/** What an engagement plugin or a web page is opened with. */
export interface PluginPayload {
  pluginSource?: string;
  clientId?: string;
  apiAccessToken?: string;
  displayUsernames?: unknown;
  theme?: unknown;
}

/** Something drawn over the full-screen player; nothing without a component. */
export interface PluginOverlay {
  component?: ComponentType<Record<string, unknown>>;
  props?: Record<string, unknown> & { key?: string };
}

/** What the player asks of the plugins. */
export interface PluginServices {
  PluginManager: {
    isEnabled(): boolean;
    /** Answers what a plugin's page asks of the player. */
    handleMessage(message: unknown): void;
    getPlugin(request: {
      plugin?: PluginRecord;
      isLive: boolean;
      videoId?: ContentId;
      customId?: ContentId;
    }): PluginOverlay;
  };
  /** Those that are offered under the player, in their order. */
  filterVideoDetailsPlugins(plugins: PluginRecord[]): PluginRecord[];
  normalisePlugins(plugins?: PluginRecord[]): PluginRecord[];
  filterSidebarPlugins(plugins: PluginRecord[]): PluginRecord[];
  filterOverlayPlugins(plugins: PluginRecord[]): PluginRecord[];
  isValidBrelvaPlugin(plugin: PluginRecord): boolean;
  getMatchEventsPluginConfig(matchId: string): unknown;
  /** By client id; nothing when they can't be read. */
  getPluginAccessTokens(): Record<string, string> | undefined;
  replaceAppLanguageInUrl(url?: string): string;
  shouldDisplayUsernames(value: unknown): boolean;
  /** The plugins of a video, one below the player's side button. */
  PluginTabs: ComponentType<{
    componentId?: string;
    plugins?: PluginRecord[];
    customId?: ContentId;
  }>;
  PluginWebView: ComponentType<{ pluginUrl: string; messageHandler: (message: unknown) => void }>;
  LiveLike: ComponentType<{
    accessToken?: string;
    addOns?: unknown;
    apiAccessToken?: string;
    clientId?: string;
    customId?: ContentId;
    displayUsernames: boolean;
    pluginTheme?: unknown;
  }>;
  NorvMessagingOverlay: ComponentType<{ sender: string; type: string; passProps: object }>;
  /** The bets on a live event. */
  EmbetWebView: ComponentType<{ clientId: string; customId: ContentId }>;
}
