import { getScale } from '../elements/getScale';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { type ElementText, useElementText } from '../elements/useElementText';
import { Button, type ButtonProps } from './Button';
import { ButtonType } from './ButtonType';

type ButtonAttributes = ElementProps<
  Omit<ButtonProps, 'text' | 'style'> & ElementText & { action?: CMSAction }
>;

/** Renders a page's button element. */
export function MappedButton(props: ButtonAttributes) {
  const { context: _context, data: _data, action, onAction, ...buttonProps } = pickProps(props);
  const { type, fontSizeMultiplier, style } = buttonProps;
  const text = useElementText(buttonProps);
  return (
    <Button
      {...buttonProps}
      fontSizeMultiplier={fontSizeMultiplier || getScale(style?.['size'])}
      onPress={() => onAction?.(action)}
      text={text}
      type={type || ButtonType.PRIMARY}
    />
  );
}
