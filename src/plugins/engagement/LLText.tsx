import { StyleSheet } from 'react-native';
import { QORText, type QORTextProps } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useLLTheme } from './themeStore';

interface LLTextProps extends QORTextProps {
  variant?: 'body' | 'bold' | 'title' | 'caption';
}

/** Text in the engagement theme's colour and the realm's fonts. */
export function LLText({ variant = 'body', style, ...props }: LLTextProps) {
  const fonts = useRealm()?.theme.fonts;
  const { text: color } = useLLTheme();
  const isBold = variant === 'bold' || variant === 'title';
  const fontFamily = (isBold && fonts?.secondaryBoldName) || fonts?.secondaryName;
  return <QORText {...props} style={[styles[variant], { color, fontFamily }, style]} />;
}

const styles = StyleSheet.create({
  body: { fontSize: Style.FONT_SIZE_SMALL },
  bold: { fontSize: Style.FONT_SIZE_SMALL },
  title: { fontSize: Style.FONT_SIZE },
  caption: { fontSize: Style.FONT_SIZE_SMALLER, opacity: 0.75 },
});
