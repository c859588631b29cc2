import { createContext, type ReactNode, useContext } from 'react';
import { theme as defaultTheme } from './theme';
import type { Theme } from './types';

const ThemeContext = createContext<Theme>(defaultTheme);

/** Makes a record the theme of everything below, until a nearer provider sets another. */
export function ThemeProvider({ theme, children }: { theme: Theme; children?: ReactNode }) {
  return <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>;
}

export function useTheme(): Theme {
  return useContext(ThemeContext);
}
