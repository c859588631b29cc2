import { findShow, getShows, type Show } from '../content/shows';

type Listener = (show: Show, isLive: boolean) => void;

/** The live schedule, including shows started or ended manually. */
export class LiveEvents {
  private readonly changes = new Map<number, Partial<Pick<Show, 'startsAt' | 'endsAt'>>>();
  private readonly listeners = new Set<Listener>();
  private live: Map<number, Show>;

  constructor(private readonly now: () => number) {
    this.live = this.collectLive();
  }

  /** Live and upcoming shows, earliest first. */
  getShows(): Show[] {
    const now = this.now();
    return getShows(now)
      .map(show => ({ ...show, ...this.changes.get(show.id) }))
      .filter(({ endsAt }) => endsAt > now)
      .sort((left, right) => left.startsAt - right.startsAt || left.id - right.id);
  }

  getLive(): Show[] {
    return this.getShows().filter(this.isLive);
  }

  find(id: number): Show | undefined {
    const show = findShow(id, this.now());
    return show && { ...show, ...this.changes.get(id) };
  }

  readonly isLive = ({ startsAt, endsAt }: Show): boolean =>
    startsAt <= this.now() && this.now() < endsAt;

  /** Starts a show now; returns false for an unknown id. */
  start(id: number): boolean {
    return this.change(id, show => ({
      startsAt: this.now(),
      endsAt: Math.max(show.endsAt, this.now() + (show.endsAt - show.startsAt)),
    }));
  }

  /** Ends a show now; returns false for an unknown id. */
  end(id: number): boolean {
    return this.change(id, () => ({ endsAt: this.now() }));
  }

  onChange(listener: Listener): void {
    this.listeners.add(listener);
  }

  /** Notifies listeners of shows that started or ended since the last check. */
  look(): void {
    const before = this.live;
    this.live = this.collectLive();
    for (const show of this.live.values()) if (!before.has(show.id)) this.broadcast(show, true);
    for (const show of before.values()) if (!this.live.has(show.id)) this.broadcast(show, false);
  }

  private change(id: number, getChange: (show: Show) => Partial<Show>): boolean {
    const show = this.find(id);
    if (!show) return false;
    this.changes.set(id, { ...this.changes.get(id), ...getChange(show) });
    this.look();
    return true;
  }

  private collectLive(): Map<number, Show> {
    return new Map(this.getLive().map(show => [show.id, show]));
  }

  private broadcast(show: Show, isLive: boolean): void {
    for (const listener of this.listeners) listener(show, isLive);
  }
}
