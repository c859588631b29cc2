/** A phone's automated runs send links and notifications through the system itself. */
export const e2eBridge = {
  open(_name: string, _way: unknown): void {},
};
