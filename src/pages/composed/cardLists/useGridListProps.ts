import { device } from '#/platform/device';
import type { CMSElement } from '#/uikit/elements/types';
import { getAttributes } from '../../engine/elements';
import { useContentView } from '../ContentViewContext';
import { usePagingProps } from '../usePagingProps';
import { getCardKey } from './GridCard';
import type { CardListProps } from './types';
import { useCMSGridEvents } from './useCMSGridEvents';

const NO_CARDS: CMSElement[] = [];

/** The list props that both generations of the grid share; also tracks the grid's events. */
export function useGridListProps({ actions, data, gridVersion, onAction, query }: CardListProps) {
  const view = useContentView();
  const { cards = NO_CARDS } = getAttributes<{ cards: CMSElement[] }>(data);
  const next = actions?.next?.action;
  const isEmptied = view.isUpdating || view.hasError;
  // An emptied list counts as scrolled to its end, and requesting a next page would clear the error.
  const paging = usePagingProps(Boolean(next) && !isEmptied, () => onAction?.(next));
  useCMSGridEvents({
    fetchedPageSizes: view.fetchedPageSizes,
    gridVersion,
    hasNextPage: Boolean(next),
    id: view.id,
    isFetchingNext: view.isFetchingNext,
    isUpdating: view.isUpdating,
    pageTitle: view.metadata?.pageTitle,
    query,
    totalCount: cards.length,
    viewType: view.type,
  });
  return {
    ...paging,
    data: isEmptied ? NO_CARDS : cards,
    enableRefresh: false,
    keyboardDismissMode: 'on-drag',
    keyExtractor: getCardKey,
    noResults: view.noResults,
    // These count rows. Small batches keep each render within a frame.
    initialNumToRender: 6,
    maxToRenderPerBatch: 1,
    updateCellsBatchingPeriod: 20,
    windowSize: device.isBrowser ? 3 : 5,
  } as const;
}
