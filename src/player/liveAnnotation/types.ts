import type { ContentId } from '#/content/types';

/** How the web service names the events that end a half. */
export const MatchEventType = { PERIOD: 'PERIOD' } as const;
export const MatchPeriodEvent = {
  FIRST_HALF_END: 'FIRST_HALF_END',
  SECOND_HALF_END: 'SECOND_HALF_END',
} as const;

/** One event of a match; it is kept whole. */
export interface MatchEvent {
  metadata?: { type?: string; event?: string; matchTime?: string };
}

/** What the stream says of the file of match events, with the playback that asks for it. */
export interface LiveAnnotationRequest {
  sessionId: number;
  /** The file's address. */
  json?: string;
  type?: unknown;
  metadata?: { homeTeam?: unknown; awayTeam?: unknown };
  live?: { channelName?: string };
}

export type LiveAnnotationSuccess = LiveAnnotationRequest & { annotations?: MatchEvent[] };

/** The timeline of a match, cut where its halves end. */
export interface LiveAnnotation {
  sessionId: number;
  type: unknown;
  homeTeam: unknown;
  awayTeam: unknown;
  live?: string;
  firstHalfAnnotations: MatchEvent[];
  /** The match time, or empty. */
  firstHalfEndTime: string;
  secondHalfAnnotations: MatchEvent[];
  secondHalfEndTime: string;
}

export interface LiveAnnotationState {
  sessions: Record<ContentId, LiveAnnotation>;
}
