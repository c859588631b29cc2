import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { sortBy, union, uniqBy } from '#/lib/arrays';
import { getProgrammeId } from './EPGTransformers';
import type { ChannelsState, EPGNormalizedData } from './types';

export const channelsInitialState: ChannelsState = {
  isFetching: false,
  error: false,
  ids: [],
  data: {},
  channelMetadata: { canFetchMore: false },
  programmeMetadata: {},
};

export function replaceChannels(page: EPGNormalizedData): ChannelsState {
  const { ids, data, canFetchMore, lastSeen, from, to } = page;
  return {
    ids,
    data,
    channelMetadata: { canFetchMore, lastSeen },
    programmeMetadata: { from, to },
    isFetching: false,
    error: false,
  };
}

/** Adds a page's channels and programmes. A stored programme wins over a new one. */
export function mergeChannels(state: ChannelsState, page: EPGNormalizedData) {
  const data = { ...state.data };
  for (const [id, channel] of Object.entries(page.data)) {
    const programmes = [...(data[id]?.programmes ?? []), ...(channel.programmes ?? [])];
    data[id] = {
      ...data[id],
      ...channel,
      programmes: sortBy(uniqBy(programmes, getProgrammeId), 'startDate'),
    };
  }
  const { from = page.from, to = page.to } = state.programmeMetadata;
  return {
    ids: union(state.ids, page.ids),
    data,
    programmeMetadata: { from: Math.min(from, page.from), to: Math.max(to, page.to) },
    error: false,
  };
}

/** Selects a slice's channels in display order. */
export const createChannelArraySelector = (getState: (state: RootState) => ChannelsState) =>
  createSelector(
    [(state: RootState) => getState(state).ids, (state: RootState) => getState(state).data],
    (ids, data) => ids.flatMap(id => data[id] ?? []),
  );
