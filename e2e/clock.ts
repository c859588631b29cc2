/**
 * When every end-to-end test, screenshot and benchmark starts. The sample content follows the
 * clock (what is live, what is geoblocked), so on the real one a test would pass only at some
 * hours. Set E2E_START_TIME to an ISO date to try another moment.
 */
export const START_TIME = Date.parse(process.env.E2E_START_TIME ?? '2026-10-14T13:01:00Z');

/** A script that shifts a page's `Date`. Unlike Playwright's clock, it leaves the timers alone. */
export const getClockScript = (offset: number): string => `{
  const RealDate = Date;
  const now = () => RealDate.now() + ${offset};
  globalThis.Date = function Date(...args) {
    if (!new.target) return new RealDate(now()).toString();
    return args.length ? new RealDate(...args) : new RealDate(now());
  };
  Object.assign(Date, { now, parse: RealDate.parse, UTC: RealDate.UTC });
  Date.prototype = RealDate.prototype;
}`;
