import type { ReactNode } from 'react';

export interface DialogLayerProps {
  /** All that a dialog lies above. */
  children: ReactNode;
}

/** A phone draws its dialogs itself. */
export function DialogLayer({ children }: DialogLayerProps) {
  return children;
}
