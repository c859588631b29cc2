import type { ReactNode } from 'react';
import { Observable } from '#/lib/Observable';

/** Web has no safe area insets. */
export { View as SafeAreaView } from 'react-native';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

export const windowInsets = new Observable(NO_INSETS);

export const useSafeAreaInsets = () => NO_INSETS;

export function SafeArea({ children }: { children: ReactNode }) {
  return children;
}
