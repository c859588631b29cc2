import { Signal } from '#/lib/Signal';
import type { ComponentEvent } from '../types';
import type { Hosted } from './Hosted';

const describe = (component: Hosted): ComponentEvent => ({
  ...component.hostProps,
  passProps: component.inputs.get(),
});

/** Tells what comes on screen and what has left it, by comparing what is shown with what was announced. */
export class Appearances {
  readonly willAppear = new Signal<ComponentEvent>();
  readonly didAppear = new Signal<ComponentEvent>();
  readonly didDisappear = new Signal<ComponentEvent>();
  /** False for those that are still on their way. */
  private readonly announced = new Map<Hosted, boolean>();

  /** Before a change is drawn. */
  expect(shown: Iterable<Hosted>): void {
    for (const component of shown) {
      if (this.announced.has(component)) continue;
      this.announced.set(component, false);
      this.willAppear.emit(describe(component));
    }
  }

  /** After a change stands; `shown` says of each component whether it has arrived. */
  announce(shown: ReadonlyMap<Hosted, boolean>): void {
    for (const [component, hasArrived] of shown) {
      if (!hasArrived || this.announced.get(component)) continue;
      this.announced.set(component, true);
      this.didAppear.emit(describe(component));
    }
    for (const [component, hadAppeared] of [...this.announced]) {
      if (shown.has(component)) continue;
      this.announced.delete(component);
      if (hadAppeared) this.didDisappear.emit(component.hostProps);
    }
  }
}
