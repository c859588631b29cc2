/**
 * Lets end-to-end tests drive the app and inject events that their host doesn't deliver:
 * `vantorTest.openLink('…')`. Only e2e builds call it.
 */
export const e2eBridge = {
  open(name: string, value: unknown): void {
    const scope = globalThis as unknown as { vantorTest?: Record<string, unknown> };
    scope.vantorTest = { ...scope.vantorTest, [name]: value };
  },
};
