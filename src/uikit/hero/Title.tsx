import { useTheme } from '../theme/ThemeProvider';
import { TitleContainer } from './heroParts';
import { getTitleTextStyle } from './heroSizes';
import { MarkdownWrapper } from './MarkdownWrapper';
import { toTextAlign } from './toTextAlign';

interface TitleProps {
  title?: string;
  textAlignment?: string;
}

/** Keeps the text readable over a bright image. */
const shadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.45)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 6,
};

export function Title({ title, textAlignment }: TitleProps) {
  const theme = useTheme();
  if (!title) return null;
  const style = {
    ...getTitleTextStyle(theme),
    ...shadow,
    color: theme.colors.secondary,
    textAlign: toTextAlign(textAlignment),
  };
  return (
    <TitleContainer>
      <MarkdownWrapper content={title} style={style} />
    </TitleContainer>
  );
}
