import { Observable } from '#/lib/Observable';

/** Timeout for animations, which never finish in a page that the browser isn't painting. */
const ANIMATION_TIMEOUT = 1000;

/** A part of the UI whose view animates between states and reports when it has settled. */
export class Scene<Frame> extends Observable<Frame> {
  private readonly waiting = new Set<() => void>();

  get isMoving(): boolean {
    return this.waiting.size > 0;
  }

  /** Resolves when the view has settled, also waiting for any state set in the meantime. */
  show(frame: Frame): Promise<void> {
    const stands = this.hasSubscribers ? this.nextRest() : Promise.resolve();
    this.set(frame);
    return stands;
  }

  /** Shows an intermediate state only for the duration of the transition to the next one. */
  async pass(through: Frame, to: Frame): Promise<void> {
    await this.show(through);
    if (this.get() === through) this.set(to);
  }

  /** Called by the view when it has settled on a state; a stale state is ignored. */
  settle(frame: Frame): void {
    if (frame !== this.get()) return;
    for (const arrive of [...this.waiting]) arrive();
  }

  private nextRest(): Promise<void> {
    return new Promise(resolve => {
      const arrive = () => {
        clearTimeout(timer);
        this.waiting.delete(arrive);
        resolve();
      };
      const timer = setTimeout(arrive, ANIMATION_TIMEOUT);
      this.waiting.add(arrive);
    });
  }
}
