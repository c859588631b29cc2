import { useColorScheme } from 'react-native';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { Style } from '#/theme/Style';

export const LLThemeType = { DARK: 'dark', LIGHT: 'light' } as const;
export type LLThemeType = (typeof LLThemeType)[keyof typeof LLThemeType];

export const DEFAULT_THEME = {
  text: Style.WHITE_COLOR,
  secondaryText: Style.GREY_COLOR,
  background: Style.DARK_BACKGROUND_COLOR,
  secondaryBackground: Style.BLACK_COLOR,
  popoverBackground: Style.BLACK_COLOR,
  primaryButtonBackground: Style.MEDIUM_DARK_GREY_COLOR,
  primaryPressedButtonBackground: Style.DARK_GREY_COLOR,
  primaryButtonText: Style.WHITE_COLOR,
  widgetBackground: Style.BLACK_COLOR,
  widgetOption: Style.DARK_BACKGROUND_COLOR,
  widgetSelectedOption: Style.MEDIUM_DARK_GREY_COLOR,
  border: Style.DARK_BACKGROUND_COLOR,
  info: Style.SUCCESS_COLOR,
  error: Style.ERROR_COLOR,
  disabledButtonBackground: Style.DISABLED_BUTTON_COLOR,
  disabledButtonText: Style.WHITE_COLOR,
  correct: Style.SUCCESS_COLOR,
  incorrect: Style.ERROR_COLOR,
  correctIncorrectText: Style.WHITE_COLOR,
};

export type LLTheme = Record<keyof typeof DEFAULT_THEME, string>;
export type LLThemes = Record<LLThemeType, LLTheme>;

const themes = new Observable<LLThemes>({ dark: DEFAULT_THEME, light: DEFAULT_THEME });

export const themeStore = { setThemes: (next: LLThemes): void => themes.set(next) };

/** The colours for the device's light or dark setting. */
export function useLLTheme(): LLTheme {
  const type = useColorScheme() === 'light' ? LLThemeType.LIGHT : LLThemeType.DARK;
  return useObservable(themes)[type];
}
