import { Emitter } from '#/lib/Emitter';
import type { ComponentEvent } from '../types';
import type { ScreenInstance } from './ScreenInstance';

const describe = (component: ScreenInstance): ComponentEvent => ({
  ...component.hostProps,
  passProps: component.props.get(),
});

/**
 * Emits appear and disappear events by diffing the shown components against those already
 * announced.
 */
export class Appearances {
  readonly willAppear = new Emitter<ComponentEvent>();
  readonly didAppear = new Emitter<ComponentEvent>();
  readonly didDisappear = new Emitter<ComponentEvent>();
  /** A repeated "did appear", for the component's own listeners only. */
  readonly replayed = new Emitter<ComponentEvent>();
  /** False for components that are still transitioning in. */
  private readonly announced = new Map<ScreenInstance, boolean>();

  /** For one component, or for all that are shown. */
  replay(componentId?: string): void {
    for (const [component, hasAppeared] of this.announced) {
      const isMeant = componentId === undefined || component.id === componentId;
      if (hasAppeared && isMeant) this.replayed.emit(describe(component));
    }
  }

  /** Called before a change is rendered. */
  expect(shown: Iterable<ScreenInstance>): void {
    for (const component of shown) {
      if (this.announced.has(component)) continue;
      this.announced.set(component, false);
      this.willAppear.emit(describe(component));
    }
  }

  /**
   * Called after a change has settled; `shown` maps each component to whether its transition has
   * ended.
   */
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
