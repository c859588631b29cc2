import { randomUUID } from 'node:crypto';

interface Message {
  timetoken: string;
  channel: string;
  payload: unknown;
}

type Waiter = () => void;

const KEPT_MESSAGES = 200;

/** Publishes messages on channels and buffers the latest for subscribers that reconnect. */
export class Broker {
  private readonly messages: Message[] = [];
  private readonly waiters = new Set<Waiter>();
  private lastToken = 0n;

  constructor(private readonly now: () => number) {}

  publish(channel: string, payload: unknown): void {
    this.messages.push({ timetoken: this.nextTimetoken(), channel, payload });
    // Per channel, so that a busy one doesn't evict the others' messages.
    const own = this.messages.filter(message => message.channel === channel);
    if (own[0] && own.length > KEPT_MESSAGES)
      this.messages.splice(this.messages.indexOf(own[0]), 1);
    for (const wake of [...this.waiters]) wake();
  }

  /**
   * The timetoken from which a new subscriber receives messages, in 100 ns units since the epoch.
   */
  nextTimetoken(): string {
    const byClock = BigInt(this.now()) * 10_000n;
    this.lastToken = byClock > this.lastToken ? byClock : this.lastToken + 1n;
    return String(this.lastToken);
  }

  /** Returns the channels' messages since a timetoken, in the client library's format. */
  read(channels: readonly string[], since: string) {
    return this.messages
      .filter(({ channel, timetoken }) => channels.includes(channel) && isLater(timetoken, since))
      .map(({ channel, payload, timetoken }) => ({
        a: '1',
        f: 0,
        i: randomUUID(),
        p: { t: timetoken, r: 1 },
        k: 'mock-server',
        c: channel,
        d: payload,
        b: channel,
      }));
  }

  /** Resolves on the next message on any channel, on abort or on timeout. */
  wait(limit: number, signal: AbortSignal): Promise<void> {
    return new Promise(resolve => {
      const wake = () => {
        clearTimeout(timer);
        this.waiters.delete(wake);
        signal.removeEventListener('abort', wake);
        resolve();
      };
      const timer = setTimeout(wake, limit);
      timer.unref();
      this.waiters.add(wake);
      signal.addEventListener('abort', wake, { once: true });
    });
  }
}

const isLater = (timetoken: string, since: string) => BigInt(timetoken) > BigInt(since);
