import { Hono } from 'hono';
import type { Backend } from '../Backend';
import type { ServiceEnv } from '../http/ServiceEnv';

/** Long-poll timeout, after which the subscriber polls again. */
const LONG_POLL_TIMEOUT = 180_000;
const TIMETOKEN = /^\d{1,20}$/;

/** The subscriber side of the pub/sub protocol. */
export function createBrokerRoutes({ live }: Backend) {
  return new Hono<ServiceEnv>()
    .get('/time/0', context => context.json([live.nextTimetoken()]))
    .get('/v2/subscribe/:key/:channels/0', async context => {
      const channels = context.req.param('channels').split(',');
      const since = context.req.query('tt');
      // The first request only fetches the initial timetoken.
      if (!since || since === '0' || !TIMETOKEN.test(since)) {
        return context.json({ t: { t: live.nextTimetoken(), r: 1 }, m: [] });
      }
      const { signal } = context.req.raw;
      const deadline = Date.now() + LONG_POLL_TIMEOUT;
      let messages = live.read(channels, since);
      while (!messages.length && !signal.aborted && Date.now() < deadline) {
        await live.wait(deadline - Date.now(), signal);
        messages = live.read(channels, since);
      }
      return context.json({ t: { t: messages.at(-1)?.p.t ?? since, r: 1 }, m: messages });
    })
    .get('/v2/presence/sub-key/:key/channel/:channels/:word{heartbeat|leave}', context =>
      context.json({ status: 200, message: 'OK', service: 'Presence' }),
    );
}
