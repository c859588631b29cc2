/** A video that somebody else has begun to watch together with this viewer. */
export interface GroupSession {
  groupSessionStreamId: number | string;
  isLive: boolean;
}

export interface GroupWatching {
  startListeningForGroupSessions(): void;
  onNewSession(listener: (session: GroupSession) => void): void;
}

/** An iPhone's way to watch together. This build has no module for it. */
export const groupWatching = undefined as GroupWatching | undefined;
