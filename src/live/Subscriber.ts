import { LiveClient, type MessageEvent } from './LiveClient';

/** A separate connection for one screen's own channels. */
export class Subscriber {
  readonly manager: { pubnub: LiveClient };

  constructor({ pubnubConfig }: { pubnubConfig: { subscribeKey: string; ssl?: boolean } }) {
    this.manager = { pubnub: new LiveClient(pubnubConfig.subscribeKey) };
  }

  subscribe({
    channel,
    handler,
  }: {
    channel: string;
    handler: (event: MessageEvent) => void;
  }): void {
    this.manager.pubnub.subscribe(channel, handler);
  }

  unsubscribe({ channel }: { channel: string }): void {
    this.manager.pubnub.unsubscribe(channel);
  }
}
