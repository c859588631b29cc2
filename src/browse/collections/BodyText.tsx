import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { LanguageSelectors } from '#/labels/language/selectors';
import { QORText } from '#/text/QORText';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface BodyTextProps {
  children?: ReactNode;
  /** "regular" for body text; anything else is bold. */
  textType?: string;
  /** Truncates the text to `numberOfLines`. */
  ellipsise?: boolean;
  numberOfLines?: number;
  textAlign?: TextStyle['textAlign'];
  allowTextTransform?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

const LINES = 3;

const FORMS = {
  regular: { color: Style.MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL, lineHeight: 1.2 },
  bold: { color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE, lineHeight: 1.4 },
};

export function BodyText({
  textType,
  ellipsise = false,
  numberOfLines = LINES,
  textAlign,
  style,
  ...textProps
}: BodyTextProps) {
  const fonts = useRealm()?.theme.fonts;
  const language = useSelector(LanguageSelectors.getLanguagePrefix);
  const { color, fontSize, lineHeight } = textType === 'regular' ? FORMS.regular : FORMS.bold;
  return (
    <QORText
      {...textProps}
      {...(ellipsise && { ellipsizeMode: 'tail', numberOfLines })}
      style={[
        {
          marginBottom: Style.FONT_SIZE,
          backgroundColor: 'transparent',
          textAlign,
          color,
          fontFamily: fonts?.tertiaryName,
          fontSize,
          lineHeight: fontSize * getLineHeightMultiplierByLanguage(language, lineHeight),
        },
        style,
      ]}
    />
  );
}
