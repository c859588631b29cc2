import type { Preset } from './types';

const supportedVersion = '99.0.0';

export const upgrade: Preset = {
  description: 'The app is too old and must be upgraded',
  isExclusive: true,
  document: ({ appSettings, ...document }) => ({
    ...document,
    appSettings: {
      ...appSettings,
      IOS: { ...appSettings?.IOS, supportedVersion },
      ANDROID: { ...appSettings?.ANDROID, supportedVersion },
    },
  }),
};
