import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import type { RealmTheme } from '#/realm/types';
import { DEFAULT_THEME, type LLThemes, LLThemeType } from '../engagement/themeStore';
import type { PluginTheme } from '../types';

/** The same colours for both theme types: the app looks alike in light and dark mode. */
export function buildLLTheme(
  theme: Pick<RealmTheme, 'colors'> | undefined,
  plugin: PluginTheme = {},
): LLThemes {
  const accent = plugin.selectedColour || theme?.colors.primary || DEFAULT_THEME.secondaryText;
  const colors = {
    ...DEFAULT_THEME,
    text: plugin.textColour || DEFAULT_THEME.text,
    secondaryText: accent,
    background: plugin.backgroundColour || DEFAULT_THEME.background,
    secondaryBackground: plugin.primaryColour || DEFAULT_THEME.secondaryBackground,
    primaryButtonBackground: accent,
    primaryPressedButtonBackground: hexToRGBA(accent, 0.7),
    widgetBackground: plugin.primaryColour || DEFAULT_THEME.widgetBackground,
    widgetOption: plugin.secondaryBackgroundColour || DEFAULT_THEME.widgetOption,
    widgetSelectedOption: plugin.selectedColour || DEFAULT_THEME.widgetSelectedOption,
    correct: plugin.correctAnswerColour || DEFAULT_THEME.correct,
    incorrect: plugin.incorrectAnswerColour || DEFAULT_THEME.incorrect,
  };
  return { [LLThemeType.DARK]: colors, [LLThemeType.LIGHT]: colors };
}
