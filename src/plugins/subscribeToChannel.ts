import { isRecord } from '#/lib/isRecord';
import type { Subscription } from '#/lib/Subscription';
import { WebSocketManager } from '#/live/WebSocketManager';
import { parseRecord } from './parseRecord';

type Listener = (message: Record<string, unknown>) => void;

const channels = new Map<string, Set<{ listener: Listener }>>();

/**
 * Listens on the app's shared connection, which takes one handler per channel. A connection for
 * each view would use up the six that a browser allows per host.
 */
export function subscribeToChannel(name: string, listener: Listener): Subscription {
  const entries = channels.get(name) ?? new Set();
  const handler = ({ message }: { message: unknown }) => {
    const record = typeof message === 'string' ? parseRecord(message) : message;
    if (isRecord(record)) for (const entry of [...entries]) entry.listener(record);
  };
  if (!entries.size) WebSocketManager.subscribeToChannels({ [name]: { handler } });
  const entry = { listener };
  channels.set(name, entries.add(entry));
  return {
    remove() {
      if (!entries.delete(entry) || entries.size) return;
      channels.delete(name);
      WebSocketManager.unsubscribeFromChannels({ [name]: { handler } });
    },
  };
}
