import type { TextStyle } from 'react-native';
import { getScale } from '../elements/getScale';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { type ElementText, useElementText } from '../elements/useElementText';
import { getTextBlockColor } from './getTextBlockColor';
import { TextBlock, type TextBlockProps } from './TextBlock';

type TextBlockAttributes = ElementProps<
  Omit<TextBlockProps, 'style' | 'numberOfLines' | 'action'> &
    ElementText & { action?: CMSAction; numberOfLines?: number | string }
>;

/** Renders a page's text element. */
export function MappedTextBlock(props: TextBlockAttributes) {
  const { context, onAction, data: _data, language: _language, ...attributes } = pickProps(props);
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
