import type { ComponentProps } from 'react';
import { Text, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { textDirection } from '#/platform/textDirection';
import { TextTransformation } from '#/realm/vocabulary';
import { useRealm } from '#/theme/RealmContext';
import { addRtlMark } from './rtlText';

export const MAX_FONT_SCALE = 1.1;

export interface QORTextProps extends ComponentProps<typeof Text> {
  /** Lets animated style values work. */
  animated?: boolean;
  /** Writes the text in capitals where the realm wants them; it is kept and spoken as it is. */
  allowTextTransform?: boolean;
}

function getTextTransformation(transformation: string = TextTransformation.AUTO): TextStyle {
  return transformation === TextTransformation.AUTO ? { textTransform: 'uppercase' } : {};
}

/** The text of every screen. */
export function QORText({
  animated = false,
  allowTextTransform = false,
  maxFontSizeMultiplier = MAX_FONT_SCALE,
  style,
  children,
  ...textProps
}: QORTextProps) {
  // The direction of the layout is no input, so the compiler would keep that of the first drawing.
  'use no memo';
  const transformation = useRealm()?.settings.textTransformation;
  const { isRTL } = textDirection;
  const TextView = animated ? Animated.Text : Text;
  return (
    <TextView
      {...textProps}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[
        style,
        isRTL && { writingDirection: 'rtl' },
        allowTextTransform && getTextTransformation(transformation),
      ]}
    >
      {isRTL ? addRtlMark(children) : children}
    </TextView>
  );
}
