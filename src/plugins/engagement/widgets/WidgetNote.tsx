import { StyleSheet } from 'react-native';
import { toReadable } from '#/lib/colors/toReadable';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';

interface WidgetNoteProps {
  text: string;
  tone?: 'correct' | 'incorrect' | 'info' | 'text';
}

/** The feedback line under a widget's answers. */
export function WidgetNote({ text, tone = 'text' }: WidgetNoteProps) {
  const theme = useLLTheme();
  const color = toReadable(theme[tone], theme.widgetBackground);
  return (
    <LLText aria-live="polite" style={[styles.note, { color }]} variant="bold">
      {text}
    </LLText>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
