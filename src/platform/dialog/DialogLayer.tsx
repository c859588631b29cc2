import type { ReactNode } from 'react';

export interface DialogLayerProps {
  /** The content that dialogs are shown above. */
  children: ReactNode;
}

/** Native dialogs are rendered by the OS. */
export function DialogLayer({ children }: DialogLayerProps) {
  return children;
}
