import { createAction } from '#/base/createAction';
import type { LabUpdate } from './types';

export const LabActionTypes = { UPDATE: '[Lab] UPDATE' } as const;

export const LabActions = {
  update: ({ key, value }: LabUpdate) => createAction(LabActionTypes.UPDATE, { key, value }),
};
