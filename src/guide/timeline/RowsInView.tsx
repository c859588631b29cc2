import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Observable } from '#/lib/Observable';
import { device } from '#/platform/device';
import { EPG_CHANNEL_HEIGHT } from '../guideSizes';
import { findFirst, type Row } from './geometry';
import { useDeferredStep } from './useDeferredStep';

interface RowsInViewProps {
  rows: readonly Row[];
  pageOffset: Observable<number>;
  /** Where the rows start in the page. */
  top: number;
  renderRow(row: Row): ReactNode;
}

/** Points mounted above and below the view. Phones scroll without waiting for the JS thread. */
const OVERSCAN = device.isBrowser ? 120 : 400;
/** Rows mount in pairs, because each commit has a fixed cost. */
const STEP = 2 * EPG_CHANNEL_HEIGHT;

/** Renders the rows near the page's viewport, so that scrolling re-renders nothing around them. */
export function RowsInView({ rows, pageOffset, top, renderRow }: RowsInViewProps) {
  const { height } = useWindowDimensions();
  const start = useDeferredStep(pageOffset, STEP) * STEP - top;
  const first = findFirst(rows, row => row.top + EPG_CHANNEL_HEIGHT > start - OVERSCAN);
  const end = findFirst(rows, row => row.top > start + STEP + height + OVERSCAN);
  return rows.slice(first, end).map(row => renderRow(row));
}
