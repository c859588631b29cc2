/** Cancels the real timeouts that a test leaves pending; they would keep Jest's worker alive. */
export function clearTimeoutsAfterEach(): void {
  let spy: jest.SpyInstance;
  beforeEach(() => {
    spy = jest.spyOn(globalThis, 'setTimeout');
  });
  afterEach(() => {
    for (const { value } of spy.mock.results) clearTimeout(value);
    spy.mockRestore();
  });
}
