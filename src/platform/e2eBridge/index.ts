/** A no-op: native end-to-end tests send links and notifications through the OS. */
export const e2eBridge = {
  open(_name: string, _way: unknown): void {},
};
