import type { ComponentType } from 'react';
import type { ContentId } from '#/content/types';

/** A plugin as the API attaches it to a video. */
export interface PluginRecord {
  id: ContentId;
  name?: string;
  /** A `PluginType` value. */
  type?: string;
  subtype?: string;
  /** The API may send it as a JSON string. */
  payload?: unknown;
  configuration?: { brelvaMatchId?: string; [key: string]: unknown } | null;
}

/** Plugins with their own components; all others are web pages. */
export const PluginType = { BRELVA: 'BRELVA', LIVELIKE: 'LIVELIKE' } as const;

/** Parameters for opening an engagement plugin or a web page. */
export interface PluginPayload {
  pluginSource?: string;
  clientId?: string;
  apiAccessToken?: string;
  displayUsernames?: unknown;
  theme?: unknown;
}

/** An overlay for the full-screen player; nothing is rendered without a component. */
export interface PluginOverlay {
  component?: ComponentType<Record<string, unknown>>;
  props?: Record<string, unknown> & { key?: string };
}

/** The plugin API that the player depends on. */
export interface PluginServices {
  PluginManager: {
    isEnabled(): boolean;
    /** Handles a message from a plugin's page to the player. */
    handleMessage(message: unknown): void;
    getPlugin(request: {
      plugin?: PluginRecord;
      isLive: boolean;
      videoId?: ContentId;
      customId?: ContentId;
    }): PluginOverlay;
  };
  /** The plugins shown under the player, in display order. */
  filterVideoDetailsPlugins(plugins: PluginRecord[]): PluginRecord[];
  normalisePlugins(plugins?: PluginRecord[]): PluginRecord[];
  filterSidebarPlugins(plugins: PluginRecord[]): PluginRecord[];
  filterOverlayPlugins(plugins: PluginRecord[]): PluginRecord[];
  isValidBrelvaPlugin(plugin: PluginRecord): boolean;
  getMatchEventsPluginConfig(matchId: string): unknown;
  /** By client id; undefined if they can't be read. */
  getPluginAccessTokens(): Record<string, string> | undefined;
  replaceAppLanguageInUrl(url?: string): string;
  shouldDisplayUsernames(value: unknown): boolean;
  /** A video's plugins, opened from the player's side button. */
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
  /** Betting for a live event. */
  EmbetWebView: ComponentType<{ clientId: string; customId: ContentId }>;
}
