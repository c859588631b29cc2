import type { ContentId } from '#/content/types';

/** The API's names for the events that end a half. */
export const MatchEventType = { PERIOD: 'PERIOD' } as const;
export const MatchPeriodEvent = {
  FIRST_HALF_END: 'FIRST_HALF_END',
  SECOND_HALF_END: 'SECOND_HALF_END',
} as const;

/** A match event; stored unmodified. */
export interface MatchEvent {
  metadata?: { type?: string; event?: string; matchTime?: string };
}

/** The stream's reference to the match events file, plus the requesting session. */
export interface LiveAnnotationRequest {
  sessionId: number;
  /** URL of the file. */
  json?: string;
  type?: unknown;
  metadata?: { homeTeam?: unknown; awayTeam?: unknown };
  live?: { channelName?: string };
}

export type LiveAnnotationSuccess = LiveAnnotationRequest & { annotations?: MatchEvent[] };

/** A match timeline, split into halves. */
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
