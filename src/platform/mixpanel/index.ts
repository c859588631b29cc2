import { createSerialQueue } from '#/lib/createSerialQueue';

type Client = ReturnType<typeof import('./createClient').createClient>;
type Properties = Record<string, unknown>;

// The SDK reads its identity from storage, and doesn't wait for that before it builds an event.
const enqueue = createSerialQueue();
let client: Client | undefined;

const run = <Result>(call: (client: Client) => Result | Promise<Result>) =>
  enqueue(async () => (client ? call(client) : undefined));

/** Calls take effect in order, and do nothing unless `start` has succeeded. */
export const mixpanel = {
  /** Loads the SDK on first use, and undoes an opt-out. */
  start: (token: string) =>
    enqueue(async () => {
      if (client?.token !== token) client = (await import('./createClient')).createClient(token);
      await client.start();
    }),
  registerOnce: (properties: Properties) =>
    run(({ mixpanel }) => mixpanel.registerSuperPropertiesOnce(properties)),
  track: (event: string, properties?: Properties) =>
    run(({ mixpanel }) => mixpanel.track(event, properties)),
  /** Resolves to the distinct id, to which the user's id is aliased. */
  identify: (id: string) =>
    run(async ({ alias, mixpanel }) => {
      await mixpanel.identify(id);
      const distinctId = await mixpanel.getDistinctId();
      if (distinctId) await alias(id, distinctId);
      return distinctId;
    }),
  /** Also clears the super properties. */
  reset: () => run(({ reset }) => reset()),
  /** Also forgets the user and discards the unsent events. */
  optOut: () => run(({ optOut }) => optOut()),
};
