/** A group watching session that another participant started. */
export interface GroupSession {
  groupSessionStreamId: number | string;
  isLive: boolean;
}

export interface GroupWatching {
  startListeningForGroupSessions(): void;
  onNewSession(listener: (session: GroupSession) => void): void;
}

/** Group watching on iOS. This build has no native module for it. */
export const groupWatching = undefined as GroupWatching | undefined;
