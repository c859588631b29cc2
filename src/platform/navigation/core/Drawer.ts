import type { Hosted } from './Hosted';
import { Scene } from './Scene';

/** The side menu; the viewer moves it as well as the application. */
export class Drawer extends Scene<{ isOpen: boolean }> {
  readonly side: 'left' | 'right';
  readonly menu: Hosted;

  constructor(side: 'left' | 'right', menu: Hosted) {
    super({ isOpen: false });
    this.side = side;
    this.menu = menu;
  }

  get isOpen(): boolean {
    return this.get().isOpen;
  }
}
