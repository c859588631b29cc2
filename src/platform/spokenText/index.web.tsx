import type { CSSProperties } from 'react';

const UNSEEN: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
  whiteSpace: 'nowrap',
};

/** Visually hidden text for screen readers. */
export function SpokenText({ children }: { children: string }) {
  return <span style={UNSEEN}>{children}</span>;
}
