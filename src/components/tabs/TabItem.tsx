import type { ReactNode } from 'react';

export interface TabItemProps {
  /** A label key. */
  label?: string;
  /** Literal text to use instead of `label`. */
  customLabel?: string;
  testID?: string;
  children?: ReactNode;
}

/** One tab of `Tabs`: its label and content. */
export function TabItem({ children }: TabItemProps) {
  return children ?? null;
}
