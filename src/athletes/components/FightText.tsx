import { StyleSheet, type TextStyle } from 'react-native';
import { textDirection } from '#/platform/textDirection';
import { QORText, type QORTextProps } from '#/text/QORText';
import { keepOwnDirection } from '#/text/rtlText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { MUTED_COLOR } from './metrics';

export interface FightTextProps extends QORTextProps {
  /**
   * title: names and headings. figure: numbers. label: small captions. All but `figure` and `body`
   * follow the realm's text transformation.
   */
  variant?: 'title' | 'figure' | 'label' | 'body';
  size?: number;
  color?: string;
  align?: TextStyle['textAlign'];
}

/** The type scale of the fight screens. */
export function FightText({
  variant = 'body',
  size,
  color,
  align,
  style,
  children,
  ...textProps
}: FightTextProps) {
  const fonts = useRealm()?.theme.fonts;
  const isDisplay = variant === 'title' || variant === 'figure';
  // Otherwise 5' 11" and 10-2-0 are read backwards.
  const isIsolated = variant === 'figure' && textDirection.isRTL;
  return (
    <QORText
      allowTextTransform={variant === 'title' || variant === 'label'}
      {...textProps}
      style={[
        styles[variant],
        { fontFamily: isDisplay ? fonts?.primaryName : fonts?.secondaryName },
        size !== undefined && { fontSize: size },
        color !== undefined && { color },
        align !== undefined && { textAlign: align },
        style,
      ]}
    >
      {isIsolated ? keepOwnDirection(String(children ?? '')) : children}
    </QORText>
  );
}

const styles = StyleSheet.create({
  title: { maxWidth: '100%', color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
  figure: {
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    fontVariant: ['tabular-nums'],
  },
  label: { maxWidth: '100%', color: MUTED_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  body: { maxWidth: '100%', color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
