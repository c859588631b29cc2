import type { ComponentType, ReactNode } from 'react';

export interface PanelWrapperProps {
  isMobile?: boolean;
  isVisible?: boolean;
  isRtL?: boolean;
  /** Called on a press outside the panel and on a back press. */
  onClose?: () => void;
  children?: ReactNode;
}

/** The props that the filter panel and the sort panel share. */
export interface PanelProps {
  title?: ReactNode;
  animationWrapper?: ComponentType<PanelWrapperProps>;
  /** Wraps the panel, inside the animation wrapper. */
  customWrapper?: ComponentType<{ children?: ReactNode }>;
  testID?: string;
}
