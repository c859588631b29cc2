import type { ElementType } from 'react';
import { eventBus } from '#/base/eventBus';
import { store } from '#/base/store';
import { PluginType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { VideoSelectors } from '#/player/video/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { getBettingClientId } from './getBettingClientId';
import { getLiveLikeProps } from './getLiveLikeProps';
import { LiveLikeOverlay } from './liveLike/LiveLikeOverlay';
import { NorvMessaging } from './messaging/NorvMessaging';
import { getPluginAccessToken } from './pluginAccessTokens';
import { replaceAppLanguageInUrl } from './replaceAppLanguageInUrl';
import type { NormalisedPlugin } from './types';
import { PluginEventType, PluginMessageType, PluginResponseStates } from './vocabulary';
import { EmbetWebView } from './web/EmbetWebView';
import { PluginWebView } from './web/PluginWebView';

/** An overlay for the full-screen player; nothing is rendered without a component. */
export interface PluginOverlay {
  component?: ElementType;
  props?: Record<string, unknown> & { key?: string };
}

interface OverlayRequest {
  plugin?: NormalisedPlugin;
  isLive: boolean;
  videoId?: ContentId;
  customId?: ContentId;
}

const BETTING_SCALE = 0.6;

function getBettingOverlay({ isLive, videoId }: OverlayRequest): PluginOverlay {
  const clientId = getBettingClientId();
  if (!clientId || !isLive) return {};
  const props = { clientId, customId: videoId, isOverlay: true, scaling: BETTING_SCALE };
  return { component: EmbetWebView, props };
}

/** Chooses the overlays of the full-screen player and handles the requests of plugin pages. */
export class PluginManager {
  static isEnabled(): boolean {
    return SupportedFeatures.dynamic.enablePlugins;
  }

  /** The overlay of a plugin; without a plugin, the betting overlay. */
  static getPlugin(request: OverlayRequest): PluginOverlay {
    const { customId, plugin } = request;
    if (!plugin) return getBettingOverlay(request);
    const { id, payload, type } = plugin;
    const key = `plugin-${id}`;
    if (type === PluginType.LIVELIKE) {
      const props = {
        ...getLiveLikeProps(plugin, customId),
        key,
        accessToken: getPluginAccessToken(store.getState(), payload?.clientId),
        pluginId: id,
        position: payload?.popupPosition,
      };
      return { component: LiveLikeOverlay, props };
    }
    const pluginUrl = replaceAppLanguageInUrl(payload?.pluginSource);
    return {
      component: PluginWebView,
      props: { key, isOverlay: true, pluginUrl, messageHandler: PluginManager.handleMessage },
    };
  }

  /** Responds at once, without waiting for the player. */
  static handleMessage({ method }: Record<string, unknown>): void {
    const { currentVideo } = VideoSelectors.getVideoState(store.getState());
    const isPlay = method === PluginEventType.PLAY_CURRENT_VIDEO;
    if (!currentVideo || !(isPlay || method === PluginEventType.PAUSE_CURRENT_VIDEO)) return;
    NorvMessaging.sendMessage({ event: method });
    const state = isPlay ? PluginResponseStates.PLAYING : PluginResponseStates.PAUSED;
    PluginManager.sendResponse({ id: currentVideo.id, type: currentVideo.type, state });
  }

  /** Every open plugin page receives the response, not only the one that sent the request. */
  static sendResponse(response: { id?: ContentId; type?: string; state: PluginResponseStates }) {
    eventBus.emit(PluginMessageType.PLUGIN_RESPONSE, response);
  }
}
