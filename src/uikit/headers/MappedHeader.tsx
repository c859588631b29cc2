import { isNumber } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { ELEMENT_TEXT_GUARDS, useElementText } from '../elements/useElementText';
import { Heading } from './Heading';

type HeaderAttributes = ElementProps<{
  text?: string;
  label?: string;
  fontSizeMultiplier?: number;
}>;

const GUARDS = { ...ELEMENT_TEXT_GUARDS, fontSizeMultiplier: isNumber };

/** Renders a page's header element. */
export function MappedHeader(props: HeaderAttributes) {
  const { context, text, label, fontSizeMultiplier } = pickProps(props, GUARDS);
  return (
    <Heading
      fontSizeMultiplier={fontSizeMultiplier}
      testID={`${context.key}-mapped-header`}
      text={useElementText({ text, label })}
    />
  );
}
