import { Emitter } from '#/lib/Emitter';
import type { PluginEventType } from '../vocabulary';

interface PlayerMessage {
  event: PluginEventType;
}

const messages = new Emitter<PlayerMessage>();

/** Carries the play and pause requests of plugins to the main player. */
export const NorvMessaging = {
  sendMessage: (message: PlayerMessage): void => messages.emit(message),
  addListener: (listener: (message: PlayerMessage) => void) => messages.on(listener),
};
