import { createContext, use } from 'react';
import type { Observable } from '#/lib/Observable';
import type { Direction } from '#/platform/arrowKeys/types';
import type { ScrollLink } from '#/platform/stickyScroll/types';
import type { EPGGridConfig, EPGGridItem } from './types';
import type { ViewMotion } from './ViewMotion';

/** Identifies a cell by its row's key and its start. */
export interface CellPosition {
  rowKey: string;
  time: number;
}

/** What all rows and cells share. It doesn't change on scroll or on the minute. */
export interface TimelineContextValue {
  config: EPGGridConfig;
  link: ScrollLink;
  /** The time at the left edge of the view. */
  viewTime: Observable<number>;
  motion: ViewMotion;
  /** The cell that takes the focus as soon as it is mounted. */
  focusRequest: Observable<CellPosition | undefined>;
  onCellFocus(position: CellPosition | undefined): void;
  moveFocus(direction: Direction, from?: CellPosition): void;
  onItemPress(item: EPGGridItem): void;
}

export const TimelineContext = createContext<TimelineContextValue | undefined>(undefined);

export function useTimeline(): TimelineContextValue {
  const value = use(TimelineContext);
  if (!value) throw new Error('Rendered outside a Timeline');
  return value;
}
