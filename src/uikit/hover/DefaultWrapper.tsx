import type { ReactNode } from 'react';

interface PanelWrapperProps {
  isMobile?: boolean;
  isVisible?: boolean;
  isRtL?: boolean;
  children?: ReactNode;
}

/** Pass-through wrapper for a panel without animation. */
export function DefaultWrapper({ children }: PanelWrapperProps) {
  return children;
}
