import { StyleSheet } from 'react-native';
import { TextBlock } from '../text/TextBlock';
import { useTheme } from '../theme/ThemeProvider';

/** The text of a filter or sort option. */
export function OptionText({ text }: { text?: string }) {
  const { tertiaryCtaFontSize, paragraphFontSize } = useTheme();
  return (
    <TextBlock
      fontSizeMultiplier={tertiaryCtaFontSize / paragraphFontSize}
      style={styles.text}
      text={text}
    />
  );
}

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
