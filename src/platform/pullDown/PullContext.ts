import { createContext, type RefObject } from 'react';
import type { GestureType } from 'react-native-gesture-handler';

/** The pull gesture that a nested list must recognise simultaneously with its own. */
export const PullContext = createContext<RefObject<GestureType | undefined> | undefined>(undefined);
