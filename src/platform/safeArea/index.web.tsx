import type { ReactNode } from 'react';

/** Web has no safe area insets. */
export { View as SafeAreaView } from 'react-native';

export const initialInsets = { top: 0, right: 0, bottom: 0, left: 0 };

export function SafeArea({ children }: { children: ReactNode }) {
  return children;
}
