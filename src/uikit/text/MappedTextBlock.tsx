import type { TextStyle } from 'react-native';
import { getScale } from '../elements/getScale';
import { isBoolean, isNumber, isString, isText } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, type ElementText, useElementText } from '../elements/useElementText';
import { getTextBlockColor } from './getTextBlockColor';
import { TextBlock, type TextBlockProps } from './TextBlock';

type TextBlockAttributes = ElementProps<
  Omit<TextBlockProps, 'style' | 'numberOfLines' | 'action'> &
    ElementText & { action?: CMSAction; numberOfLines?: number | string }
>;

const GUARDS = {
  ...ELEMENT_TEXT_GUARDS,
  backgroundColor: isString,
  borderRadius: isText,
  fontFamily: isString,
  fontWeight: isText,
  isHeading: isBoolean,
  language: isString,
  lineHeight: isNumber,
  lineHeightMultiplier: isNumber,
  paddingBottom: isText,
  paddingEnd: isText,
  paddingStart: isText,
  paddingTop: isText,
};

/** Renders a page's text element. */
export function MappedTextBlock(props: TextBlockAttributes) {
  const { context, onAction, data: _data, ...attributes } = pickProps(props, GUARDS);
  const { action, numberOfLines, style = {}, label, tokens, ...textProps } = attributes;
  const text = useElementText({ text: textProps.text, label, tokens });
  const { size, color, textAlign, fullWidth, whiteSpace } = style as Record<string, string>;
  return (
    <TextBlock
      {...textProps}
      action={action}
      color={getTextBlockColor(color, context.key.includes('tags'))}
      fontSizeMultiplier={getScale(size)}
      fullWidth={Boolean(fullWidth)}
      numberOfLines={Number(numberOfLines) || undefined}
      onPress={() => onAction?.(action)}
      style={style as TextStyle}
      testID={`${context.key}-mapped-text-block`}
      text={text}
      textAlign={textAlign as TextStyle['textAlign']}
      whiteSpace={whiteSpace}
    />
  );
}
