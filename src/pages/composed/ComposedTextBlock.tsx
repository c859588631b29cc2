import type { ComponentProps } from 'react';
import { fixFontCropping } from '#/text/rtlText';
import { MappedTextBlock } from '#/uikit/text/MappedTextBlock';

export function ComposedTextBlock(props: ComponentProps<typeof MappedTextBlock>) {
  return <MappedTextBlock {...props} text={fixFontCropping(props.text)} />;
}
