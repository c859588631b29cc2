import type { RootState } from '#/base/store';
import { createChannelArraySelector } from '../epg/channelsState';
import type { EPGPlayerState } from './reducer';

const getState = (state: RootState): EPGPlayerState => state.epgPlayer;

export const EPGPlayerSelectors = {
  getState,
  getChannelArray: createChannelArraySelector(getState),
};
