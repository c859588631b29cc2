import type { ReactNode } from 'react';

/** A browser's window has no edges to keep free of. */
export { View as SafeAreaView } from 'react-native';

export const initialInsets = { top: 0, right: 0, bottom: 0, left: 0 };

export function SafeArea({ children }: { children: ReactNode }) {
  return children;
}
