import { randomUUID } from 'node:crypto';

interface Message {
  timetoken: string;
  channel: string;
  payload: unknown;
}

type Waiter = () => void;

const KEPT_MESSAGES = 200;

/** Publishes messages on channels and keeps the latest, for listeners that were away for a while. */
export class Broker {
  private readonly messages: Message[] = [];
  private readonly waiters = new Set<Waiter>();
  private lastToken = 0n;

  constructor(private readonly now: () => number) {}

  publish(channel: string, payload: unknown): void {
    this.messages.push({ timetoken: this.nextTimetoken(), channel, payload });
    if (this.messages.length > KEPT_MESSAGES) this.messages.shift();
    for (const wake of [...this.waiters]) wake();
  }

  /** The point in time from which a new listener hears messages: tenths of microseconds since 1970. */
  nextTimetoken(): string {
    const byClock = BigInt(this.now()) * 10_000n;
    this.lastToken = byClock > this.lastToken ? byClock : this.lastToken + 1n;
    return String(this.lastToken);
  }

  /** The messages on some channels since a point in time, in the form of the client library. */
  read(channels: readonly string[], since: string) {
    return this.messages
      .filter(({ channel, timetoken }) => channels.includes(channel) && isLater(timetoken, since))
      .map(({ channel, payload, timetoken }) => ({
        a: '1',
        f: 0,
        i: randomUUID(),
        p: { t: timetoken, r: 1 },
        k: 'stand-in',
        c: channel,
        d: payload,
        b: channel,
      }));
  }

  /** Settles with the next message on any channel, or when the listener has gone or waited enough. */
  wait(limit: number, signal: AbortSignal): Promise<void> {
    return new Promise(resolve => {
      const wake = () => {
        clearTimeout(timer);
        this.waiters.delete(wake);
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
