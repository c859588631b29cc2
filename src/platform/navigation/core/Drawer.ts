import { Scene } from './Scene';
import type { ScreenInstance } from './ScreenInstance';

/** The side menu; opened and closed by both the user and the app. */
export class Drawer extends Scene<{ isOpen: boolean }> {
  readonly side: 'left' | 'right';
  readonly menu: ScreenInstance;

  constructor(side: 'left' | 'right', menu: ScreenInstance) {
    super({ isOpen: false });
    this.side = side;
    this.menu = menu;
  }

  get isOpen(): boolean {
    return this.get().isOpen;
  }
}
