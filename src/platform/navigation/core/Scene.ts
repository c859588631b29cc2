import { Observable } from '#/lib/Observable';

/** A view in a page that the browser doesn't paint never ends its movement. */
const LONGEST_MOVEMENT = 1000;

/** A part of the interface whose view leads from one picture to the next, and says when it stands still. */
export class Scene<Picture> extends Observable<Picture> {
  private readonly waiting = new Set<() => void>();

  get isMoving(): boolean {
    return this.waiting.size > 0;
  }

  /** Settles when the picture stands; a picture that follows at once is waited for as well. */
  show(picture: Picture): Promise<void> {
    const stands = this.hasSubscribers ? this.nextRest() : Promise.resolve();
    this.set(picture);
    return stands;
  }

  /** Shows a picture only for the time that the view needs to get to the next one. */
  async pass(through: Picture, to: Picture): Promise<void> {
    await this.show(through);
    if (this.get() === through) this.set(to);
  }

  /** The view calls it when a picture stands; an outdated one settles nothing. */
  settle(picture: Picture): void {
    if (picture !== this.get()) return;
    for (const arrive of [...this.waiting]) arrive();
  }

  private nextRest(): Promise<void> {
    return new Promise(resolve => {
      const arrive = () => {
        clearTimeout(timer);
        this.waiting.delete(arrive);
        resolve();
      };
      const timer = setTimeout(arrive, LONGEST_MOVEMENT);
      this.waiting.add(arrive);
    });
  }
}
