import { Alert } from 'react-native';
import { dialogQueue } from './queue';

// On Android a new dialog replaces the previous one, so dialogs are queued.
dialogQueue.current.subscribe(() => {
  const dialog = dialogQueue.current.get();
  if (!dialog) return;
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
});

/** The system dialog, shown above everything the app renders. */
export const dialog = { alert: dialogQueue.alert, setFonts: dialogQueue.setFonts };
