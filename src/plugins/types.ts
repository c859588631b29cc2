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

/** Something drawn over the full-screen player; nothing without a component. */
export interface PluginOverlay {
  component?: ComponentType<Record<string, unknown>>;
  props?: Record<string, unknown> & { key?: string };
}

/** What the player asks of the plugins. */
export interface PluginServices {
  PluginManager: {
    isEnabled(): boolean;
    getPlugin(request: {
      plugin?: PluginRecord;
      isLive: boolean;
      videoId?: ContentId;
      customId?: ContentId;
    }): PluginOverlay;
  };
  normalisePlugins(plugins?: PluginRecord[]): PluginRecord[];
  filterSidebarPlugins(plugins: PluginRecord[]): PluginRecord[];
  filterOverlayPlugins(plugins: PluginRecord[]): PluginRecord[];
  isValidBrelvaPlugin(plugin: PluginRecord): boolean;
  getMatchEventsPluginConfig(matchId: string): unknown;
}
