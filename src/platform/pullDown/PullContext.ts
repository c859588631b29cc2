import { createContext, type RefObject } from 'react';
import type { GestureType } from 'react-native-gesture-handler';

/** The pull that a list inside has to share its fingers with. */
export const PullContext = createContext<RefObject<GestureType | undefined> | undefined>(undefined);
