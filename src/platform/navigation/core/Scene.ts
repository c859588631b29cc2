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
    const settled = this.hasSubscribers ? this.nextSettle() : Promise.resolve();
    this.set(frame);
    return settled;
  }

  /** Shows an intermediate state only for the duration of the transition to the next one. */
  async pass(through: Frame, to: Frame): Promise<void> {
    await this.show(through);
    if (this.get() === through) this.set(to);
  }

  /** Called by the view when it has settled on a state; a stale state is ignored. */
  settle(frame: Frame): void {
    if (frame !== this.get()) return;
    for (const done of [...this.waiting]) done();
  }

  private nextSettle(): Promise<void> {
    return new Promise(resolve => {
      const done = () => {
        clearTimeout(timer);
        this.waiting.delete(done);
        resolve();
      };
      const timer = setTimeout(done, ANIMATION_TIMEOUT);
      this.waiting.add(done);
    });
  }
}
