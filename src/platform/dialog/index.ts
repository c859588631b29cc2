import { Alert } from 'react-native';
import { appState } from '#/platform/appState';
import type { ShownDialog } from './DialogQueue';
import { dialogQueue } from './queue';

let shown: ShownDialog | undefined;

/**
 * On Android a new dialog replaces the previous one, so dialogs are queued. One that is opened in the
 * background, by a download for example, never appears there nor closes, so it waits.
 */
function showCurrent(): void {
  const dialog = dialogQueue.current.get();
  if (!dialog || dialog === shown || appState.current !== 'active') return;
  shown = dialog;
  const { title, message, buttons, isCancelable } = dialog;
  const answers = buttons.map(button => ({
    text: button.text,
    style: button.style,
    onPress: () => dialogQueue.close(dialog, button),
  }));
  Alert.alert(title, message, answers, {
    cancelable: isCancelable,
    onDismiss: () => dialogQueue.close(dialog),
  });
}

dialogQueue.current.subscribe(showCurrent);
appState.addListener(showCurrent);

/** The system dialog, shown above everything the app renders. */
export const dialog = { alert: dialogQueue.alert, setFonts: dialogQueue.setFonts };
