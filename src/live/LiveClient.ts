import { LoggerService } from '#/base/logging/LoggerService';
import { type LiveConnection, openLiveConnection } from '#/platform/liveMessages';

export interface MessageEvent {
  /** The published payload: an object or a JSON string, depending on the topic. */
  message: unknown;
}

type Receive = (event: MessageEvent) => void;

/** A connection for live messages, opened on the first subscription. */
export class LiveClient {
  readonly #subscribeKey: string;
  readonly #receivers = new Map<string, Receive>();
  readonly #onConnected: (() => void) | undefined;
  #connection: Promise<LiveConnection> | undefined;

  constructor(subscribeKey: string, onConnected?: () => void) {
    this.#onConnected = onConnected;
    this.#subscribeKey = subscribeKey;
  }

  subscribe(channel: string, receive: Receive): void {
    this.#receivers.set(channel, receive);
    this.#listen();
  }

  unsubscribe(channel: string): void {
    if (this.#receivers.delete(channel)) this.#listen();
  }

  isSubscribed(channel: string): boolean {
    return this.#receivers.has(channel);
  }

  disconnect(): void {
    this.#apply(connection => connection.disconnect());
  }

  reconnect(): void {
    // Retries a client that failed to load earlier.
    if (!this.#connection && this.#receivers.size) this.#listen();
    else this.#apply(connection => connection.reconnect());
  }

  #listen(): void {
    this.#connection ??= openLiveConnection(
      this.#subscribeKey,
      (channel, message) => this.#deliver(channel, message),
      this.#onConnected,
    );
    this.#apply(connection => connection.listenTo([...this.#receivers.keys()]));
  }

  #apply(change: (connection: LiveConnection) => void): void {
    this.#connection?.then(change).catch((error: unknown) => {
      this.#connection = undefined;
      LoggerService.logError({ message: 'PubNub: Connection failed', payload: error });
    });
  }

  #deliver(channel: string, message: unknown): void {
    try {
      this.#receivers.get(channel)?.({ message });
    } catch (error) {
      LoggerService.logError({ message: `PubNub: A message of ${channel} failed`, payload: error });
    }
  }
}
