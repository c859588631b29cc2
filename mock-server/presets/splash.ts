import type { Preset } from './types';

export const splash: Preset = {
  description: 'The splash plays the sample client’s animation',
  // It delays every start by more than two seconds.
  isExclusive: true,
  document: ({ settings, ...document }) => ({
    ...document,
    settings: { ...settings, ANIMATED_SPLASH_SCREEN_STATUS: 'ENABLED' },
  }),
};
