import type { FightRecord, Figure, GalleryImage, Person } from '#/athletes/types';
import type { ContentId } from '#/content/types';
import type { LiveStatAthleteStats, LiveStatEventCard } from './vocabulary';

interface RequestFlags {
  isFetching?: boolean;
  error?: boolean;
}

export interface LiveStatEventSummary {
  eventId: ContentId;
  title?: string;
  description?: string;
  live?: boolean;
  past?: boolean;
}

export interface LiveStatEventList {
  upcomingEvents?: LiveStatEventSummary[];
  pastEvents?: LiveStatEventSummary[];
}

export interface LiveStatAthlete extends Person {
  fighterId?: ContentId;
  description?: string;
  record?: FightRecord;
  images?: GalleryImage[];
  winner?: boolean;
  stats?: Partial<Record<LiveStatAthleteStats, Figure>> | null;
}

/** A live update may set any field to null. */
export interface LiveStatFight extends RequestFlags {
  fightId?: ContentId;
  title?: string;
  card?: string;
  live?: boolean;
  hasFinalStats?: boolean;
  red?: LiveStatAthlete | null;
  blue?: LiveStatAthlete | null;
  status?: string | null;
  currentRound?: Figure | null;
  /** Elapsed time in the round, as "m:ss". */
  currentRoundTime?: string | null;
  result?: { method?: string; endTime?: string; endRound?: Figure } | null;
  /** The fight's id in the live feed. */
  fightRef?: { id?: ContentId } | null;
}

export interface LiveStatEventRecord extends RequestFlags {
  eventId?: ContentId;
  venue?: { name?: string; city?: string; country?: string };
  /** In running order: the main event is last. */
  fights?: LiveStatFight[];
  /** Added by the selector; never stored. */
  featuredFight?: LiveStatFight;
}

/** Its ids are the live feed's, not the API's. */
export interface LiveStatUpdateMessage {
  message: LiveStatFight & { eventId?: ContentId };
}

export interface CardTab {
  card: LiveStatEventCard;
  isLive: boolean;
  label: string;
}

export interface LiveStatState extends Required<RequestFlags> {
  eventIds: string[];
  events: Record<string, LiveStatEventSummary>;
  currentEvent?: LiveStatEventRecord;
  currentStat?: LiveStatFight;
}

export const isLiveStatCurrentEventFetched = (event: LiveStatEventRecord): boolean =>
  event.fights !== undefined;

export const isLiveStatCurrentStatFetched = (fight?: LiveStatFight): boolean =>
  fight !== undefined && 'red' in fight;
