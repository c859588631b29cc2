import { Emitter } from '#/lib/Emitter';
import type { ComponentEvent } from '../types';
import type { ScreenInstance } from './ScreenInstance';

const describe = (component: ScreenInstance): ComponentEvent => ({
  ...component.hostProps,
  passProps: component.inputs.get(),
});

/** Tells what comes on screen and what has left it, by comparing what is shown with what was announced. */
export class Appearances {
  readonly willAppear = new Emitter<ComponentEvent>();
  readonly didAppear = new Emitter<ComponentEvent>();
  readonly didDisappear = new Emitter<ComponentEvent>();
  /** False for those that are still on their way. */
  private readonly announced = new Map<ScreenInstance, boolean>();

  /** Before a change is drawn. */
  expect(shown: Iterable<ScreenInstance>): void {
    for (const component of shown) {
      if (this.announced.has(component)) continue;
      this.announced.set(component, false);
      this.willAppear.emit(describe(component));
    }
  }

  /** After a change stands; `shown` says of each component whether it has arrived. */
  announce(shown: ReadonlyMap<ScreenInstance, boolean>): void {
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
