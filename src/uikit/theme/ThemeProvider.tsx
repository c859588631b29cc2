import { createContext, type ReactNode, useContext } from 'react';
import { theme as defaultTheme } from './theme';
import type { Theme } from './types';

const ThemeContext = createContext<Theme>(defaultTheme);

/** Provides the theme to all descendants; the nearest provider wins. */
export function ThemeProvider({ theme, children }: { theme: Theme; children?: ReactNode }) {
  return <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>;
}

export function useTheme(): Theme {
  return useContext(ThemeContext);
}
