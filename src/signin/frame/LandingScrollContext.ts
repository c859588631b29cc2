import { createContext, useContext } from 'react';
import type { TextInput } from 'react-native';

interface LandingScroll {
  /** Keeps a focused input above the keyboard; pass null when it blurs. */
  reveal(input: TextInput | null): void;
  scrollToTop(): void;
}

export const LandingScrollContext = createContext<LandingScroll>({ reveal() {}, scrollToTop() {} });

export const useLandingScroll = () => useContext(LandingScrollContext);
