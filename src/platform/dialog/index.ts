import { Alert } from 'react-native';
import { line } from './queue';

// Android's own dialog would push out the one before it, so each waits for its turn.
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

/** The system's dialog, above everything that the application draws. */
export const dialog = { alert: line.alert, setFonts: line.setFonts };
