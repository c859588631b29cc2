import { type GroupSession, groupWatching } from '#/platform/player/groupWatching';

/** Hears of videos that others begin to watch together with this viewer. */
export class RNShareplayModule {
  static onNewSession: ((session: GroupSession) => void) | undefined;

  static startListeningForGroupSessions(): void {
    groupWatching?.startListeningForGroupSessions();
  }
}

groupWatching?.onNewSession(session => RNShareplayModule.onNewSession?.(session));
