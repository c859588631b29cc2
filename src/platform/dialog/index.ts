import { Alert } from 'react-native';
import { line } from './queue';

// On Android a new dialog replaces the previous one, so dialogs are queued.
line.current.subscribe(() => {
  const dialog = line.current.get();
  if (!dialog) return;
  const { title, message, buttons, isCancelable } = dialog;
  const answers = buttons.map(button => ({
    text: button.text,
    style: button.style,
    onPress: () => line.close(dialog, button),
  }));
  Alert.alert(title, message, answers, {
    cancelable: isCancelable,
    onDismiss: () => line.close(dialog),
  });
});

/** The system dialog, shown above everything the app renders. */
export const dialog = { alert: line.alert, setFonts: line.setFonts };
