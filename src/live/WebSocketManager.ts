import type { AppDispatch } from '#/base/store';
import { Emitter } from '#/lib/Emitter';
import { LiveClient, type MessageEvent } from './LiveClient';
import type { PubnubConfig } from './pubnubConfig';

/**
 * Lets a channel's handler query what is being watched. Arguments and return value depend on the
 * channel.
 */
// biome-ignore lint/suspicious/noExplicitAny: each channel has its own listener signature.
export type ChannelListener = (...args: any[]) => unknown;

export type ChannelHandler<Listener extends ChannelListener = ChannelListener> = (
  event: MessageEvent,
  dispatch: AppDispatch,
  listener?: Listener,
) => void;

// biome-ignore lint/suspicious/noExplicitAny: the map holds handlers with different listener types.
export type ChannelMap = Record<string, { handler: ChannelHandler<any> }>;

/** The app-wide shared connection. Calls are no-ops before `setup`. */
export class WebSocketManager {
  /** Emits when the connection is up. What was published before that may have been missed. */
  static readonly connected = new Emitter();
  /** Resolves when the app's first connection is up, or takes too long. */
  static opened: Promise<void> = Promise.resolve();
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
    WebSocketManager.#client ??= new LiveClient(pubnubConfig.subscribeKey, () =>
      WebSocketManager.connected.emit(),
    );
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

  /** Each channel has one listener, whether subscribed or not; a new one replaces it. */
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
