import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { sortBy, union, uniqBy } from '#/lib/arrays';
import type { Period } from '../timeline/types';
import { getProgrammeId } from './EPGTransformers';
import type { ChannelsState, EPGNormalizedData } from './types';

export const channelsInitialState: ChannelsState = {
  isFetching: false,
  error: false,
  ids: [],
  data: {},
  channelMetadata: { canFetchMore: false },
  programmeMetadata: {},
  loaded: [],
};

export function replaceChannels(page: EPGNormalizedData): ChannelsState {
  const { ids, data, canFetchMore, lastSeen, from, to } = page;
  return {
    ids,
    data,
    channelMetadata: { canFetchMore, lastSeen },
    programmeMetadata: { from, to },
    loaded: [{ from, to }],
    isFetching: false,
    error: false,
  };
}

function addPeriod(periods: Period[], { from, to }: Period): Period[] {
  if (periods.some(period => period.from <= from && period.to >= to)) return periods;
  const isApart = (period: Period) => period.to < from || period.from > to;
  const touching = periods.filter(period => !isApart(period));
  const merged = {
    from: Math.min(from, ...touching.map(period => period.from)),
    to: Math.max(to, ...touching.map(period => period.to)),
  };
  return [...periods.filter(isApart), merged];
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
    // Until the last page, other channels still lack the window's programmes.
    loaded: page.canFetchMore ? state.loaded : addPeriod(state.loaded, page),
    error: false,
  };
}

/** Selects a slice's channels in display order. */
export const createChannelArraySelector = (getState: (state: RootState) => ChannelsState) =>
  createSelector(
    [(state: RootState) => getState(state).ids, (state: RootState) => getState(state).data],
    (ids, data) => ids.flatMap(id => data[id] ?? []),
  );
