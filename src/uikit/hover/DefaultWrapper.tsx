import type { PanelWrapperProps } from '../panels/types';

/** Pass-through wrapper for a panel without animation. */
export function DefaultWrapper({ children }: PanelWrapperProps) {
  return children;
}
