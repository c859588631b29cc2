import { Observable } from '#/lib/Observable';
import type { DialogButton, DialogFonts, DialogRequest } from './types';

export interface ShownDialog {
  key: number;
  title: string;
  message: string;
  buttons: DialogButton[];
  isCancelable: boolean;
}

const cancelFirst = (one: DialogButton, other: DialogButton): number =>
  Number(other.style === 'cancel') - Number(one.style === 'cancel');

/** Queues dialogs: each is shown when the previous one closes. */
export class DialogQueue {
  readonly current = new Observable<ShownDialog | undefined>(undefined);
  /** Used on web, where the app renders its own dialogs. */
  readonly fonts = new Observable<DialogFonts>({});
  private readonly waiting: ShownDialog[] = [];
  private count = 0;

  readonly setFonts = (fonts: DialogFonts): void => this.fonts.set(fonts);

  readonly alert = ({ title = '', message = '', buttons, cancelable = false }: DialogRequest) => {
    if (!buttons?.some(({ onPress }) => onPress) && this.hasText(title, message)) return;
    const shownButtons = buttons?.length ? [...buttons].sort(cancelFirst) : [{ text: 'OK' }];
    this.waiting.push({
      key: ++this.count,
      title,
      message,
      buttons: shownButtons,
      isCancelable: cancelable,
    });
    if (!this.current.get()) this.showNext();
  };

  /** Closes the current dialog and runs the pressed button's handler, if any. */
  readonly close = (dialog: ShownDialog, choice?: DialogButton): void => {
    if (dialog !== this.current.get()) return;
    this.showNext();
    choice?.onPress?.();
  };

  /** Ten downloads can fail for the same reason, and one notice is enough. */
  private hasText(title: string, message: string): boolean {
    return [this.current.get(), ...this.waiting].some(
      dialog => dialog?.title === title && dialog.message === message,
    );
  }

  private showNext(): void {
    this.current.set(this.waiting.shift());
  }
}
