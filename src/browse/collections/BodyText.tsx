import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { QORText } from '#/components/QORText';
import { LanguageSelectors } from '#/labels/language/selectors';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface BodyTextProps {
  children?: ReactNode;
  /** "regular" for running text; anything else is bold. */
  textType?: string;
  /** Cuts the text after its lines; else all of it is shown. */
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

/** The text that describes something. */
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
