import { unbuilt } from '#/app/unbuilt';
import type { ComponentLayout, ScreenOptions, StackLayout } from '#/platform/navigation/types';

/** The only door to the navigation commands: a second move of a kind is dropped while one is in flight. */
export class NavigationWrapperClass {
  get backwardsNavigation(): boolean {
    return unbuilt('backwardsNavigation');
  }
  push(_componentId: string, _layout: ComponentLayout): void {
    unbuilt('push');
  }
  setStackRoot(_componentId: string, _layouts: ComponentLayout[]): void {
    unbuilt('setStackRoot');
  }
  showModal(_layout: StackLayout): void {
    unbuilt('showModal');
  }
  showOverlay(_layout: ComponentLayout): void {
    unbuilt('showOverlay');
  }
  pop(_componentId: string, _options?: ScreenOptions): void {
    unbuilt('pop');
  }
  popTo(_componentId: string): void {
    unbuilt('popTo');
  }
  popToRoot(_componentId: string): void {
    unbuilt('popToRoot');
  }
  dismissModal(_componentId: string): void {
    unbuilt('dismissModal');
  }
  dismissOverlay(_componentId: string): void {
    unbuilt('dismissOverlay');
  }
  mergeOptions(_componentId: string, _options: ScreenOptions): void {
    unbuilt('mergeOptions');
  }
  withBackwardsNavigation(): this {
    return unbuilt('withBackwardsNavigation');
  }
  clearBackwardsNavigation(): void {
    unbuilt('clearBackwardsNavigation');
  }
}

export const NavigationWrapper = new NavigationWrapperClass();
