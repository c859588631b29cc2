import { useEffect, useEffectEvent, useState } from 'react';
import { sortBy, uniqBy } from '#/lib/arrays';
import { createThrottle } from '#/lib/createThrottle';
import { WebSocketManager } from '#/live/WebSocketManager';
import { subscribeToChannel } from '../../subscribeToChannel';
import { useRequest } from '../../useRequest';
import { getMessages, postMessage } from '../api';
import { EngagementEvent, getRoomChannel } from '../channels';
import { readMessages } from '../readers';
import type { ChatMessage } from '../types';

/** A busy room would otherwise grow without limit. */
const MAX_MESSAGES = 150;
/** A busy room would otherwise render with every message. */
const UPDATE_INTERVAL = 300;

/** A message can arrive with the history, live, and as the response to its own post. */
const merge = (some: ChatMessage[], others: ChatMessage[]) =>
  sortBy(uniqBy([...some, ...others], 'id'), 'sequence').slice(-MAX_MESSAGES);

/** A room's messages, oldest first. The room must not change while mounted. */
export function useChat(roomId: string) {
  const {
    value: history,
    hasFailed,
    isLoading,
    retry,
  } = useRequest(roomId, () => getMessages(roomId));
  const [received, setReceived] = useState<ChatMessage[]>([]);

  useEffect(() => {
    let waiting: ChatMessage[] = [];
    const updates = createThrottle((messages: ChatMessage[]) => {
      waiting = [];
      setReceived(list => merge(list, messages));
    }, UPDATE_INTERVAL);
    const subscription = subscribeToChannel(getRoomChannel(roomId), ({ event, message }) => {
      if (event !== EngagementEvent.MESSAGE_CREATED) return;
      waiting = [...waiting, ...readMessages([message])];
      updates.push(waiting);
    });
    return () => {
      updates.cancel();
      subscription.remove();
    };
  }, [roomId]);

  // Messages may have been posted between the history and the start of the live connection.
  const catchUp = useEffectEvent(retry);
  useEffect(() => {
    const subscription = WebSocketManager.connected.on(() => catchUp());
    return () => subscription.remove();
  }, []);

  const send = async (text: string) => {
    const sent = await postMessage(roomId, text);
    setReceived(list => merge(list, sent));
  };

  return {
    hasFailed: hasFailed && !history,
    isLoading: isLoading && !history,
    messages: merge(history ?? [], received),
    retry,
    send,
  };
}
