import type { ValueOf } from '#/lib/tables';

/** What a plugin's page can request from the player. */
export const PluginEventType = {
  PLAY_CURRENT_VIDEO: 'PLAY_CURRENT_VIDEO',
  PAUSE_CURRENT_VIDEO: 'PAUSE_CURRENT_VIDEO',
} as const;
export type PluginEventType = ValueOf<typeof PluginEventType>;

/** Event bus names; `PLUGIN_REQUEST` is reserved. */
export const PluginMessageType = {
  PLUGIN_REQUEST: 'PLUGIN_REQUEST',
  PLUGIN_RESPONSE: 'PLUGIN_RESPONSE',
} as const;

/** `ENABLED` and `DISABLED` are reserved. */
export const PluginResponseStates = {
  PLAYING: 'playing',
  PAUSED: 'paused',
  ENABLED: 'ENABLED',
  DISABLED: 'DISABLED',
} as const;
export type PluginResponseStates = ValueOf<typeof PluginResponseStates>;

export const PluginStatus = { HIDE: 'HIDE', SHOW: 'SHOW' } as const;
export type PluginStatus = ValueOf<typeof PluginStatus>;

export const EmbetStatus = { ATTACHED: 'WidgetAttached', DETACHED: 'WidgetDetached' } as const;
export type EmbetStatus = ValueOf<typeof EmbetStatus>;

export const LiveLikePopupPosition = {
  NONE: 'none',
  TOP_LEFT: 'topLeft',
  TOP_RIGHT: 'topRight',
  TOP_MIDDLE: 'topMiddle',
  CENTRE_LEFT: 'centreLeft',
  CENTRE_MIDDLE: 'centreMiddle',
  CENTRE_RIGHT: 'centreRight',
  BOTTOM_LEFT: 'bottomLeft',
  BOTTOM_MIDDLE: 'bottomMiddle',
  BOTTOM_RIGHT: 'bottomRight',
} as const;
