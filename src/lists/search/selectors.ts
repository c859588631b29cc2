import { weakMapMemoize } from 'reselect';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import { stableList } from '#/content/stableList';
import type { ContentItem, ContentRow } from '#/content/types';
import { SearchTransformer } from './transformers';
import type { SearchResult, SearchState } from './types';

const getState = (state: RootState): SearchState => state.search;

/** Memoised, so that a row keeps its identity while other rows load their next pages. */
const toBucket = weakMapMemoize(({ label, data }: SearchResult, items: ContentItem[]) =>
  SearchTransformer.buildBucket(label, {
    contentList: items.map(item => ({ ...item, availablePurchases: [] })),
    paging: data.paging,
  }),
);

function getBuckets(state: RootState): ContentRow[] {
  const { results } = getState(state);
  return stableList(
    results,
    results.map(result =>
      toBucket(result, ContentSelectors.getContentArrayByIds(state, result.data.ids)),
    ),
  );
}

export const SearchSelectors = { getState, getBuckets };
