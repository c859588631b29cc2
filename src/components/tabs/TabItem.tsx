import type { ReactNode } from 'react';

export interface TabItemProps {
  /** The key of a label. */
  label?: string;
  /** The words themselves, in place of a label. */
  customLabel?: string;
  testID?: string;
  children?: ReactNode;
}

/** One tab of `Tabs`: its label and what it shows. */
export function TabItem({ children }: TabItemProps) {
  return children ?? null;
}
