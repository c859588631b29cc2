import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { getDescriptionTextStyle } from './heroSizes';
import { MarkdownWrapper } from './MarkdownWrapper';
import { toTextAlign } from './toTextAlign';

interface DescriptionProps {
  description?: string;
  textAlignment?: string;
}

export function Description({ description, textAlignment }: DescriptionProps) {
  const theme = useTheme();
  const style = {
    ...getDescriptionTextStyle(theme),
    color: theme.colors.secondary,
    textAlign: toTextAlign(textAlignment),
  };
  const numberOfLines = theme.viewport === Viewport.TV ? 2 : 3;
  return <MarkdownWrapper content={description} numberOfLines={numberOfLines} style={style} />;
}
