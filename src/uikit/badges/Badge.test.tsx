import { render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/ThemeProvider';
import { theme } from '../theme/theme';
import type { ThemeColors } from '../theme/types';
import { Badge, type BadgeRecord } from './Badge';

const own = { backgroundColour: 'red', borderColour: 'blue', textColour: 'green' };

test.each<[string, BadgeRecord, ThemeColors, string, string, string]>([
  ['its own colours', own, theme.colors, 'red', 'blue', 'green'],
  ['the theme’s', { textColour: '' }, theme.colors, '#8CAA32', '#8CAA32', '#ffffff'],
  ['what the theme has', {}, { primary: 'pink', secondary: 'grey' }, 'pink', 'pink', 'grey'],
])('a badge has %s', (_case, badge, colors, fill, border, text) => {
  render(
    <ThemeProvider theme={{ ...theme, colors }}>
      <Badge {...badge} testID="badge" text="New" />
    </ThemeProvider>,
  );
  const box = { backgroundColor: fill, borderColor: border, paddingVertical: 5, borderRadius: 4 };
  expect(screen.getByTestId('badge')).toHaveStyle(box);
  expect(screen.getByTestId('badge_text')).toHaveStyle({ color: text, fontSize: 12 });
});
