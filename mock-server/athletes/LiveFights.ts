import { endedEarly, type FoughtBout, fight } from '../content/bouts';
import { getTourStop, type Show, TOUR_CARD_SIZE } from '../content/shows';
import { FIGHT_SLOT, simulateFight } from './simulateFight';

/** Live nights count up from here; numbered events have their number as id. */
export const FIRST_NIGHT_ID = 5000;
const NIGHT_LENGTH = TOUR_CARD_SIZE * FIGHT_SLOT;
/** The server starts in round 2 of the sixth fight, so there are decided, live and coming ones. */
const START = 5 * FIGHT_SLOT + 110;

/** The live feed has ids of its own. */
export const toFeedId = (id: number) => id + 9_000_000;
export const getFightId = (eventId: number, index: number) => eventId * 100 + index;

/** An endless series of fight nights, in which exactly one fight is live at any time. */
export class LiveFights {
  private startedAt: number;
  private lastSlot: number;

  constructor(private readonly now: () => number) {
    this.startedAt = now() - START * 1000;
    this.lastSlot = this.slot;
  }

  get liveEventId(): number {
    return FIRST_NIGHT_ID + Math.floor(this.elapsed / NIGHT_LENGTH);
  }

  /** The tour's stop when the night began, or when the server started. */
  getStop(eventId: number): Show {
    const seconds = (eventId - FIRST_NIGHT_ID) * NIGHT_LENGTH;
    return getTourStop(this.startedAt + Math.max(seconds, START) * 1000);
  }

  /**
   * The bouts of the night's tour stop, in running order. Each goes into round 3, so that it fills
   * its slot.
   */
  getBouts(eventId: number): FoughtBout[] {
    return this.getStop(eventId)
      .bouts.map(bout => fight(bout, `night ${eventId}`))
      .map(bout => (endedEarly(bout) ? { ...bout, round: 3, time: 200 + (bout.time % 100) } : bout))
      .reverse();
  }

  /** Seconds since a fight's slot began; negative before that. */
  getSecond(eventId: number, index: number): number {
    return this.elapsed - (eventId - FIRST_NIGHT_ID) * NIGHT_LENGTH - index * FIGHT_SLOT;
  }

  /** Fast-forwards the fights. */
  skip(seconds: number): void {
    this.startedAt -= seconds * 1000;
  }

  /** Feed messages: the result of a fight that ended since the last call, and the live fight. */
  takeUpdates() {
    const slots = new Set([this.lastSlot, this.slot]);
    this.lastSlot = this.slot;
    return [...slots].flatMap(slot => this.getMessage(slot) ?? []);
  }

  private get elapsed(): number {
    return Math.floor((this.now() - this.startedAt) / 1000);
  }

  private get slot(): number {
    return Math.floor(this.elapsed / FIGHT_SLOT);
  }

  private getMessage(slot: number) {
    const eventId = FIRST_NIGHT_ID + Math.floor(slot / TOUR_CARD_SIZE);
    const index = slot % TOUR_CARD_SIZE;
    const bout = this.getBouts(eventId)[index];
    if (!bout) return undefined;
    const state = simulateFight(bout, this.getSecond(eventId, index));
    return {
      ...state,
      eventId: toFeedId(eventId),
      fightId: toFeedId(getFightId(eventId, index)),
      red: { ...state.red, fighterId: toFeedId(bout.red.id) },
      blue: { ...state.blue, fighterId: toFeedId(bout.blue.id) },
    };
  }
}
