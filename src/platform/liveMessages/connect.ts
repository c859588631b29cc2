import type PubNubClass from 'pubnub';

/** A connection to the service that delivers live messages; it only listens. */
export interface LiveConnection {
  /** Listens to exactly these channels. */
  listenTo(channels: string[]): void;
  disconnect(): void;
  /** Listens again where it stopped; the service hands over what it kept meanwhile. */
  reconnect(): void;
}

export type ReceiveMessage = (channel: string, message: unknown) => void;

/** The client gives up after some minutes of failed attempts; a lost connection may last longer. */
const RETRY_DELAY_MS = 30_000;
const LOST_CONNECTION: string[] = [
  'PNConnectionErrorCategory',
  'PNDisconnectedUnexpectedlyCategory',
];

export function connect(
  PubNub: typeof PubNubClass,
  { origin, subscribeKey }: { origin: string; subscribeKey: string },
  receive: ReceiveMessage,
): LiveConnection {
  const address = new URL(origin);
  const client = new PubNub({
    origin: address.host,
    ssl: address.protocol === 'https:',
    subscribeKey,
    // Nobody is told apart by it.
    userId: PubNub.generateUUID(),
    suppressLeaveEvents: true,
  });

  let channels: string[] = [];
  let isStopped = false;
  let retry: ReturnType<typeof setTimeout> | undefined;
  /** The point in the service's time up to which every message was heard. */
  let heard: string | undefined;

  /** Breaks off whatever waits for its next attempt; left alone, the client forgets where it was. */
  function begin(): void {
    client.disconnect();
    client.reconnect({ timetoken: heard });
  }

  client.addListener({
    message: ({ channel, message, timetoken }) => {
      heard = timetoken;
      receive(channel, message);
    },
    status: status => {
      if (status.category === 'PNConnectedCategory' && 'currentTimetoken' in status) {
        heard ??= String(status.currentTimetoken);
      }
      if (isStopped || !LOST_CONNECTION.includes(status.category ?? '')) return;
      clearTimeout(retry);
      retry = setTimeout(begin, RETRY_DELAY_MS);
    },
  });

  return {
    listenTo(wanted) {
      const gone = channels.filter(channel => !wanted.includes(channel));
      const added = wanted.filter(channel => !channels.includes(channel));
      channels = wanted;
      if (added.length) client.subscribe({ channels: added });
      if (gone.length) client.unsubscribe({ channels: gone });
    },
    disconnect() {
      isStopped = true;
      clearTimeout(retry);
      client.disconnect();
    },
    reconnect() {
      isStopped = false;
      clearTimeout(retry);
      begin();
    },
  };
}
