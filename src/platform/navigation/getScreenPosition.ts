import { host } from './index';

export interface ScreenPosition {
  isMounted: boolean;
  /** No other screen or modal covers it. Overlays don't count. */
  isFront: boolean;
  /** Its stack is a modal, not the root. */
  isInModal: boolean;
  /** Its stack has a screen below it. */
  canPop: boolean;
}

/** Where a screen is right now; all false once it has been removed. */
export function getScreenPosition(componentId: string): ScreenPosition {
  const { tree } = host;
  const screen = tree.find(componentId);
  const stack = screen?.stack;
  return {
    isMounted: screen !== undefined,
    isFront: tree.frontStack?.top?.id === componentId,
    isInModal: stack !== undefined && tree.modals.get().modals.includes(stack),
    canPop: stack !== undefined && stack.screens.findIndex(({ id }) => id === componentId) > 0,
  };
}
