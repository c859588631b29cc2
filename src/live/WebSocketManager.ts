import type { AppDispatch } from '#/base/store';
import { LiveClient, type MessageEvent } from './LiveClient';
import type { PubnubConfig } from './pubnubConfig';

/**
 * Tells a channel's handler what is being watched. Which arguments it takes and what it answers
 * depends on the channel.
 */
// biome-ignore lint/suspicious/noExplicitAny: each channel has a kind of listener of its own.
export type ChannelListener = (...args: any[]) => unknown;

export type ChannelHandler<Listener extends ChannelListener = ChannelListener> = (
  event: MessageEvent,
  dispatch: AppDispatch,
  listener?: Listener,
) => void;

// biome-ignore lint/suspicious/noExplicitAny: a map holds handlers for listeners of several kinds.
export type ChannelMap = Record<string, { handler: ChannelHandler<any> }>;

/** The one connection that the whole application shares; before its set-up every call is idle. */
export class WebSocketManager {
  static #client: LiveClient | undefined;
  static #dispatch: AppDispatch | undefined;
  static readonly #listeners = new Map<string, ChannelListener>();

  static setup({
    pubnubConfig,
    dispatch,
  }: {
    pubnubConfig: PubnubConfig;
    dispatch: AppDispatch;
  }): void {
    WebSocketManager.#client ??= new LiveClient(pubnubConfig.subscribeKey);
    WebSocketManager.#dispatch = dispatch;
  }

  static subscribeToChannels(channels: ChannelMap): void {
    for (const [name, { handler }] of Object.entries(channels)) {
      WebSocketManager.#client?.subscribe(name, event => {
        const dispatch = WebSocketManager.#dispatch;
        if (dispatch) handler(event, dispatch, WebSocketManager.#listeners.get(name));
      });
    }
  }

  static unsubscribeFromChannels(channels: ChannelMap): void {
    for (const name of Object.keys(channels)) WebSocketManager.#client?.unsubscribe(name);
  }

  static isSubscribedToChannel(name: string): boolean {
    return WebSocketManager.#client?.isSubscribed(name) ?? false;
  }

  /** A channel has one listener, subscribed or not; a new one replaces it. */
  static addEventListener(name: string, listener: ChannelListener): void {
    WebSocketManager.#listeners.set(name, listener);
  }

  static addEventListeners(names: string[], listener: ChannelListener): void {
    for (const name of names) WebSocketManager.addEventListener(name, listener);
  }

  static removeEventListener(name: string): void {
    WebSocketManager.#listeners.delete(name);
  }

  static removeEventListeners(names: string[]): void {
    for (const name of names) WebSocketManager.removeEventListener(name);
  }

  static disconnect(): void {
    WebSocketManager.#client?.disconnect();
  }

  static reconnect(): void {
    WebSocketManager.#client?.reconnect();
  }
}
