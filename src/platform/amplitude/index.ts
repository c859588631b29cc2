import { createSerialQueue } from '#/lib/createSerialQueue';
import type { AmplitudeSdk } from './types';

type Client = Awaited<ReturnType<typeof import('./createClient').createClient>>;

// During its initialization, the SDK would apply a later user id to the events queued before it.
const enqueue = createSerialQueue();
let client: Client | undefined;

const run = (call: (client: Client) => unknown) =>
  enqueue(() => {
    if (client) call(client);
  });

/** Loads the SDK at the first consent: even opted out, it would store a device id. */
export const amplitude: AmplitudeSdk = {
  init: (apiKey, options) =>
    enqueue(async () => {
      if (client) client.instance.setOptOut(options.optOut);
      else if (!options.optOut)
        client = await (await import('./createClient')).createClient(apiKey, options);
    }),
  track: (event, properties) => run(({ instance }) => instance.track(event, properties)),
  setUserId: id => run(({ instance }) => instance.setUserId(id)),
  identify: properties =>
    run(({ instance, Identify }) => {
      const operation = new Identify();
      for (const [key, value] of Object.entries(properties)) operation.set(key, value);
      instance.identify(operation);
    }),
  reset: () => run(({ instance }) => instance.reset()),
  setOptOut: isOptedOut => run(({ instance }) => instance.setOptOut(isOptedOut)),
};
