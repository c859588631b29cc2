import { type GroupSession, groupWatching } from '#/platform/player/groupWatching';

/** Listens for group watching sessions that others start with this user. */
export class RNShareplayModule {
  static onNewSession: ((session: GroupSession) => void) | undefined;

  static startListeningForGroupSessions(): void {
    groupWatching?.startListeningForGroupSessions();
  }
}

groupWatching?.onNewSession(session => RNShareplayModule.onNewSession?.(session));
