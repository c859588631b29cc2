import type { Preset } from './types';

export const analytics: Preset = {
  description: 'Mixpanel and Amplitude send to /control/analytics; playback carries the ad headers',
  // An app built without the settings below would send its events to the real vendors.
  isExclusive: true,
  build: {
    APP_AMPLITUDE_SERVER_URL: '{service}/analytics/amplitude',
    APP_MIXPANEL: 'true',
    APP_MIXPANEL_SERVER_URL: '{service}/analytics/mixpanel',
  },
  document: ({ appSettings, marketingProviders = [], ...document }) => ({
    ...document,
    adsConfigurationStatus: 'ENABLED',
    appSettings: {
      ...appSettings,
      IOS: { ...appSettings?.IOS, enableLiverampAts: 'ENABLED' },
      ANDROID: { ...appSettings?.ANDROID, enableLiverampAts: 'ENABLED' },
    },
    marketingProviders: [
      ...marketingProviders,
      { id: 101, provider: 'MIXPANEL', deviceType: 'ALL', settings: { token: 'sample-token' } },
      {
        id: 102,
        provider: 'AMPLITUDE',
        deviceType: 'ALL',
        settings: { apiKey: 'sample-key', enabled: 'true' },
      },
    ],
  }),
};
