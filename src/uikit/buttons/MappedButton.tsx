import { isValidElement } from 'react';
import { isRecord } from '#/lib/isRecord';
import { getScale } from '../elements/getScale';
import { isElements, isNumber, isString, isTextOrElement } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, type ElementText, useElementText } from '../elements/useElementText';
import { Button, type ButtonProps } from './Button';
import { ButtonType } from './ButtonType';

type ButtonAttributes = ElementProps<
  Omit<ButtonProps, 'text' | 'style'> & ElementText & { action?: CMSAction }
>;

const GUARDS = {
  ...ELEMENT_TEXT_GUARDS,
  text: isTextOrElement,
  type: isString,
  icon: isElements,
  activeIcon: isElements,
  beforeElement: isValidElement,
  afterElement: isValidElement,
  fontSizeMultiplier: isNumber,
  textColor: isString,
  borderColor: isString,
  buttonContainerStyle: isRecord,
  buttonTextStyle: isRecord,
};

/** Renders a page's button element. */
export function MappedButton(props: ButtonAttributes) {
  const {
    context: _context,
    data: _data,
    action,
    onAction,
    ...buttonProps
  } = pickProps(props, GUARDS);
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
