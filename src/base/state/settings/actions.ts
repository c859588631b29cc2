import { createAction } from '#/base/createAction';
import type { SettingsUpdate } from './types';

export const SettingsActionTypes = { UPDATE: '[Settings] UPDATE' } as const;

export const SettingsActions = {
  update: ({ key, value }: SettingsUpdate) =>
    createAction(SettingsActionTypes.UPDATE, { key, value }),
};
