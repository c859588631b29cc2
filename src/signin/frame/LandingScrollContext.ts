import { createContext, useContext } from 'react';
import type { TextInputInstance } from 'react-native';

interface LandingScroll {
  /** Keeps a focused input above the keyboard; pass null when it blurs. */
  reveal(input: TextInputInstance | null): void;
  scrollToTop(): void;
}

export const LandingScrollContext = createContext<LandingScroll>({ reveal() {}, scrollToTop() {} });

export const useLandingScroll = () => useContext(LandingScrollContext);
