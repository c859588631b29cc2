/**
 * Lets end-to-end tests inject events that browsers don't deliver:
 * `window.vantorTest.openLink('…')`.
 */
export const e2eBridge = {
  open(name: string, way: unknown): void {
    const page = window as unknown as { vantorTest?: Record<string, unknown> };
    page.vantorTest = { ...page.vantorTest, [name]: way };
  },
};
