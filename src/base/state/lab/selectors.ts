import type { RootState } from '#/base/store';
import type { LabState } from './types';

const getState = (state: RootState): LabState => state.lab;

export const LabSelectors = { getState, makeGetState: () => getState };
