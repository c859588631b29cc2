import { Observable } from '#/lib/Observable';
import type { DialogButton, DialogFonts, DialogRequest } from './types';

export interface ShownDialog {
  key: number;
  title: string;
  message: string;
  buttons: DialogButton[];
  isCancelable: boolean;
}

/** Several dialogs wait in line: each is shown when the one before it is closed. */
export class DialogQueue {
  readonly current = new Observable<ShownDialog | undefined>(undefined);
  /** For a page, which draws its dialogs itself. */
  readonly fonts = new Observable<DialogFonts>({});
  private readonly waiting: ShownDialog[] = [];
  private count = 0;

  readonly setFonts = (fonts: DialogFonts): void => this.fonts.set(fonts);

  readonly alert = ({ title = '', message = '', buttons, cancelable = false }: DialogRequest) => {
    const shownButtons = buttons?.length ? buttons : [{ text: 'OK' }];
    this.waiting.push({
      key: ++this.count,
      title,
      message,
      buttons: shownButtons,
      isCancelable: cancelable,
    });
    if (!this.current.get()) this.showNext();
  };

  /** Closes the shown dialog with its answer, or without one. */
  readonly close = (dialog: ShownDialog, answer?: DialogButton): void => {
    if (dialog !== this.current.get()) return;
    this.showNext();
    answer?.onPress?.();
  };

  private showNext(): void {
    this.current.set(this.waiting.shift());
  }
}
