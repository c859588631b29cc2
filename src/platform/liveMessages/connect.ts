import type PubNubClass from 'pubnub';

/** A subscribe-only connection to the live message service. */
export interface LiveConnection {
  /** Subscribes to exactly these channels. */
  listenTo(channels: string[]): void;
  disconnect(): void;
  /** Resumes from the last message received; the service replays what it buffered meanwhile. */
  reconnect(): void;
}

export type ReceiveMessage = (channel: string, message: unknown) => void;

/** The client stops retrying after a few minutes, but an outage may last longer. */
const RETRY_DELAY_MS = 30_000;
const LOST_CONNECTION: string[] = [
  'PNConnectionErrorCategory',
  'PNDisconnectedUnexpectedlyCategory',
];

export function connect(
  PubNub: typeof PubNubClass,
  { origin, subscribeKey }: { origin: string; subscribeKey: string },
  receive: ReceiveMessage,
  onConnected?: () => void,
): LiveConnection {
  const url = new URL(origin);
  const client = new PubNub({
    origin: url.host,
    ssl: url.protocol === 'https:',
    subscribeKey,
    // Random: not used to identify anyone.
    userId: PubNub.generateUUID(),
    suppressLeaveEvents: true,
  });

  let channels: string[] = [];
  let isStopped = false;
  let retry: ReturnType<typeof setTimeout> | undefined;
  /** The timetoken up to which all messages have been received. */
  let lastTimetoken: string | undefined;

  /** Cancels any pending retry and resumes; on its own, the client would lose its timetoken. */
  function begin(): void {
    client.disconnect();
    client.reconnect({ timetoken: lastTimetoken });
  }

  client.addListener({
    message: ({ channel, message, timetoken }) => {
      lastTimetoken = timetoken;
      receive(channel, message);
    },
    status: status => {
      if (status.category === 'PNConnectedCategory' && 'currentTimetoken' in status) {
        lastTimetoken ??= String(status.currentTimetoken);
        onConnected?.();
      }
      if (isStopped || !LOST_CONNECTION.includes(status.category ?? '')) return;
      clearTimeout(retry);
      // An outage disconnects everyone at once, and they mustn't all return at once.
      retry = setTimeout(begin, RETRY_DELAY_MS * (0.5 + Math.random()));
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
