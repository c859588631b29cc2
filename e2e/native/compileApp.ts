/** With a cold cache this compiles the whole app, which takes minutes on a busy machine. */
const TIMEOUT = 30 * 60_000;

// Skipped in files without a matching test.
beforeAll(() => require('./visitStop').loadApp(), TIMEOUT);
