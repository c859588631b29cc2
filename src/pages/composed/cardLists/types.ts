import type { ReactNode } from 'react';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';

export type CardListProps = ElementProps<{
  type?: string;
  gridVersion?: number;
  /** Built cards. Grids get none: they build the ones in `data` on demand. */
  cards?: ReactNode;
  actions?: { next?: CMSAction & { action?: CMSAction } };
  gap?: number;
  /** The search term. */
  query?: string;
  sizeType?: string;
  header?: ReactNode;
  /** The layout has already cleared the top bar. */
  isBelowHeader?: boolean;
  title?: ReactNode;
  showFallbackCards?: boolean;
  emptyTitle?: string;
  emptyDescription?: string;
}>;
