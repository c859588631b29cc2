import type { RootState } from '#/base/store';
import { createChannelArraySelector } from './channelsState';
import type { EPGState } from './types';

const getState = (state: RootState): EPGState => state.epg;

export const EPGSelectors = { getState, getChannelArray: createChannelArraySelector(getState) };
