import { createContext, useContext } from 'react';
import type { TextInput } from 'react-native';

export const RevealInputContext = createContext<(input: TextInput | null) => void>(() => {});

/** Returns a function that keeps a focused input above the keyboard; pass null when it blurs. */
export const useRevealInput = () => useContext(RevealInputContext);
