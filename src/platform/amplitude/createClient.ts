import { createInstance, Identify, type Types } from '@amplitude/analytics-react-native';
import { device } from '#/platform/device';
import { reachability } from '#/platform/reachability';
import { settings } from '#/platform/settings';
import type { AmplitudeOptions } from './types';

/** Without its native module, the SDK reports every device as a browser. */
const deviceContext: Types.EnrichmentPlugin = {
  name: 'device-context',
  type: 'enrichment',
  execute: async event => ({
    ...event,
    platform: device.platform === 'ios' ? 'iOS' : 'Android',
    os_name: device.platform,
    os_version: device.systemVersion,
    device_manufacturer: device.brand,
    device_model: device.model,
  }),
};

/** The package doesn't export its status enum. */
const ACCEPTED = { status: 'success', statusCode: 200 } as Awaited<
  ReturnType<Types.ReactNativeConfig['transportProvider']['send']>
>;

/** The SDK's opt-out only rejects new events; this also discards the ones waiting for upload. */
const uploadGuard: Types.BeforePlugin = {
  name: 'upload-guard',
  type: 'before',
  async setup(config) {
    const transport = config.transportProvider;
    config.transportProvider = {
      send: async (...request) => (config.optOut ? ACCEPTED : transport.send(...request)),
    };
  },
};

/** Without its native module, the SDK assumes a connection and soon gives up on offline events. */
const connectivity: Types.BeforePlugin = {
  name: 'connectivity',
  type: 'before',
  async setup(config: Types.ReactNativeConfig, client: Types.ReactNativeClient) {
    reachability.addListener(({ isConnected }) => {
      const wasOffline = config.offline;
      config.offline = isConnected === false;
      if (wasOffline && !config.offline) client.flush();
    });
  },
};

export async function createClient(apiKey: string, options: AmplitudeOptions) {
  const instance = createInstance();
  instance.add(uploadGuard);
  instance.add(connectivity);
  if (!device.isBrowser) instance.add(deviceContext);
  await instance.init(apiKey, undefined, {
    ...options,
    appVersion: device.appVersion,
    // It would report the page's referrer, which may be a sign-in URL.
    attribution: { disabled: true },
    disableCookies: true,
    // Turns off the SDK's own connectivity check.
    offline: null,
    serverUrl: settings.analytics.amplitudeUrl,
  }).promise;
  return { instance, Identify };
}
