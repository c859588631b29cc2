import type { ReactNode } from 'react';

interface PanelWrapperProps {
  isMobile?: boolean;
  isVisible?: boolean;
  isRtL?: boolean;
  children?: ReactNode;
}

/** Stands around a panel that nobody animates. */
export function DefaultWrapper({ children }: PanelWrapperProps) {
  return children;
}
