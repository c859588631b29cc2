import type { ContentItemsResponse } from '#/content/requests';
import type { ContentId } from '#/content/types';

/** A statistic, rendered as the API sends it. */
export type Figure = number | string;

export interface GalleryImage {
  mediaType?: string;
  imgUrl?: string;
}

export interface Person {
  firstName?: string;
  lastName?: string;
}

export interface FightRecord {
  wins?: Figure;
  losses?: Figure;
  draws?: Figure;
}

interface Fighter extends Person, FightRecord {
  fighterID?: ContentId;
  /** The fighter's id in video tags and in the bouts of a live event. */
  externalSource?: { id?: ContentId };
  nickname?: string;
  /** A weight class code. */
  category?: string;
  /** "C" for the champion. */
  rank?: Figure;
}

/** An entry of the rankings or the A to Z list. */
export interface Athlete extends Fighter {
  fighterID: ContentId;
  image?: string;
}

export interface PastFight {
  /** YYYY-MM-DD. */
  date?: string;
  endRound?: Figure;
  /** From the profiled fighter's point of view. */
  outcome?: string;
  winMethod?: string;
  opponent?: Person & { fighterID?: ContentId; image?: string };
}

/** Pounds and inches, or kilograms and centimetres. */
export interface Measures<Value> {
  weight: Value;
  weightMetric: Value;
  height: Value;
  heightMetric: Value;
  armReach: Value;
  armReachMetric: Value;
}

export interface FighterProfile extends Fighter, Partial<Measures<Figure>> {
  age?: Figure;
  /** YYYY-MM-DD. */
  ringfoldDebut?: string;
  fighterGallery?: GalleryImage[];
  significantStrikes?: {
    accuracy?: Figure;
    totalSigStrikesAttempted?: Figure;
    landedPerMin?: Figure;
    absorbedPerMin?: Figure;
  };
  grappling?: {
    takedownAccuracy?: Figure;
    takedownAvg?: Figure;
    defence?: Figure;
    submissionAvg?: Figure;
  };
  records?: {
    titlesDefenses?: Figure;
    winsByKo?: Figure;
    winsBySubmission?: Figure;
    winsStreak?: Figure;
  };
  /** Most recent first. */
  fights?: PastFight[];
}

export interface SpokenHeight {
  imperial?: { feet: string; feetValue: number; inch: string; inchValue: number };
}

/** A profile with its measures formatted for display. Empty until one is fetched. */
export interface SelectedAthlete
  extends Omit<FighterProfile, keyof Measures<Figure>>,
    Partial<Measures<string>> {
  ttsHeightMeasurement?: SpokenHeight;
  videos?: Partial<ContentItemsResponse>;
}

export interface AthletePage {
  fighters?: Athlete[];
  pagingResponse?: { moreDataAvailable?: boolean; lastSeen?: ContentId | null };
}

export type AthleteQuery = {
  /** A weight class code. */
  ctt?: string;
  lastNameStartLetter?: string;
  ranking: boolean;
  rpp: number;
  lastSeen: ContentId;
};
