import { isValidElement, type ReactNode } from 'react';
import { isText } from '../elements/guards';
import { useTheme } from '../theme/ThemeProvider';
import { TextBlock } from './TextBlock';

const TITLE_SIZE = 18;

/** A title that a page gives either as an element or as a string. */
export function TitleText({ children }: { children?: ReactNode }) {
  const { fonts, paragraphFontSize } = useTheme();
  if (isValidElement(children)) return children;
  if (!isText(children) || children === '') return null;
  return (
    <TextBlock
      fontFamily={fonts.primaryName}
      fontSizeMultiplier={TITLE_SIZE / paragraphFontSize}
      text={String(children)}
    />
  );
}
