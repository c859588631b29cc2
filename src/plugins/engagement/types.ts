/** The engagement service's records, in its own spelling. */

export interface EngagementProfile {
  id: string;
  nickname: string;
  access_token: string;
}

export interface ChatMessage {
  id: string;
  /** The order within the room. */
  sequence: number;
  profile_id?: string;
  nickname: string;
  text: string;
}

export interface LeaderboardEntry {
  rank: string;
  profile_id: string;
  profile_nickname: string;
  score: string;
}

/** What a timeline lists and a programme announces; a widget loads the rest itself. */
export interface WidgetSummary {
  id: string;
  kind: string;
}

export interface WidgetOption {
  id: string;
  label: string;
  image_url?: string;
  /** Both are withheld until the outcome may be known. */
  is_correct?: boolean;
  correct_number?: number;
}

export interface WidgetResults {
  /** Rises with each answer, so that a late message can't undo a newer one. */
  revision: number;
  /** Votes or taps by option id. */
  counts: Record<string, number>;
  /** A slider's mean. */
  average?: number;
}

/** Each kind of widget uses one field. */
export interface WidgetAnswer {
  option_id?: string;
  /** By option id. */
  numbers?: Record<string, number>;
  /** By option id; added to the earlier taps. */
  taps?: Record<string, number>;
  /** From 0 to 1. */
  value?: number;
  text?: string;
}

export interface Widget extends WidgetSummary {
  title: string;
  text?: string;
  image_url?: string;
  link_url?: string;
  link_label?: string;
  options: WidgetOption[];
  results: WidgetResults;
  /** The profile's own answer; for a follow-up, its answer to the prediction. */
  answer?: WidgetAnswer;
  /** Seconds in all, and at the time of the response. Undefined without a time limit. */
  duration?: number;
  seconds_left?: number;
}
