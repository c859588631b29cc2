import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { toReadable } from '#/lib/colors/toReadable';
import { useAnnouncement } from '#/platform/announcement';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';
import { NewsContext } from './NewsContext';

interface WidgetNoteProps {
  text: string;
  tone?: 'correct' | 'incorrect' | 'info' | 'text';
}

/** The feedback line under a widget's answers. */
export function WidgetNote({ text, tone = 'text' }: WidgetNoteProps) {
  const theme = useLLTheme();
  const color = toReadable(theme[tone], theme.widgetBackground);
  const [isNews] = useState(use(NewsContext));
  useAnnouncement(isNews ? text : '');
  return (
    <LLText aria-live="polite" style={[styles.note, { color }]} variant="bold">
      {text}
    </LLText>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
