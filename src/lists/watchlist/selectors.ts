import { createSelector, weakMapMemoize } from 'reselect';
import type { RootState } from '#/base/store';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import type { HeartbeatState } from '#/content/heartbeats/types';
import { ContentSelectors } from '#/content/selectors';
import { stableList } from '#/content/stableList';
import type { ContentId, ContentItem } from '#/content/types';
import { isNormalizedDetailedWatchlist } from './transformers';
import type { NormalizedWatchlist, WatchlistRecord, WatchlistState } from './types';

/** A watchlist, with its content if fetched. */
export interface Watchlist extends WatchlistRecord {
  content?: ContentItem[];
}

const getNormalizedState = (state: RootState): WatchlistState => state.watchlist;

/** Memoised, so that a watchlist re-renders only when it or its content changes. */
const attachContent = weakMapMemoize((record: NormalizedWatchlist, content: ContentItem[]) => {
  const { confirmedContent: _confirmed, ...watchlist } = record;
  return { ...watchlist, content };
});

/** The key is a list's id or the type of a system-defined list. */
function getWatchlistById(
  state: RootState,
  key: ContentId,
  heartbeats?: HeartbeatState,
): Watchlist | undefined {
  const record = getNormalizedState(state).data[key];
  if (!isNormalizedDetailedWatchlist(record)) return record;
  const content = ContentSelectors.getContentArrayByIds(state, record.content, heartbeats);
  return attachContent(record, content);
}

function getWatchlists(state: RootState): Watchlist[] {
  const { ids } = getNormalizedState(state);
  return stableList(
    ids,
    ids.flatMap(id => getWatchlistById(state, id) ?? []),
  );
}

const makeGetState = () =>
  createSelector([getNormalizedState, getWatchlists], (slice, watchlists) => {
    const { ids: _ids, data: _data, ...rest } = slice;
    return { ...rest, watchlists };
  });

const makeGetWatchlistBySystemDefinedType = () => (state: RootState, type: string) =>
  getWatchlistById(state, type, HeartbeatSelectors.getHeartbeatState(state));

export const WatchlistSelectors = {
  getNormalizedState,
  getNormalizedWatchlists: (state: RootState) => getNormalizedState(state).data,
  getWatchlistById,
  getWatchlistBySystemDefinedType: getWatchlistById,
  getState: makeGetState(),
  makeGetState,
  makeGetWatchlistBySystemDefinedType,
};
