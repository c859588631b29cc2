import type { Preset } from './types';

const settings = { enableEmBet: 'ENABLED', emBetClientId: 'vantor-bets' };

export const betting: Preset = {
  description: 'Live events have a betting tab, and a betting overlay in full screen',
  document: ({ appSettings, ...document }) => ({
    ...document,
    appSettings: {
      ...appSettings,
      IOS: { ...appSettings?.IOS, ...settings },
      ANDROID: { ...appSettings?.ANDROID, ...settings },
    },
  }),
};
