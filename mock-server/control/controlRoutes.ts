import { Hono } from 'hono';
import type { Backend } from '../Backend';
import type { Fault } from '../faults/Faults';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';
import { isRealmId } from '../realms/realmIds';

/**
 * Routes that control the running mock server, for example:
 *
 * curl localhost:4700/control/faults -d '{"path":"/api/v4/content/*","kind":"error","every":5}'
 * curl localhost:4700/control/events/1087/start -X POST
 * curl localhost:4700/control/faults -d
 * '{"path":"/streams/*900001*7.m4s","kind":"error","status":404}'
 */
export function createControlRoutes(backend: Backend) {
  const { accounts, events, faults, live, reports, requests, settings } = backend;
  return new Hono<ServiceEnv>()
    .post('/faults', async context => {
      const fault = await readBody(context);
      if (typeof fault['path'] !== 'string') return fail(context, 400, 'A fault needs a path');
      faults.add(fault as unknown as Fault);
      return context.json({});
    })
    .delete('/faults', context => {
      faults.clear();
      return context.json({});
    })
    .get('/events', context =>
      context.json(
        events.getShows().map(({ city, endsAt, id, kind, number, startsAt }) => ({
          id,
          kind,
          name: city ?? number,
          live: startsAt <= backend.now(),
          startsAt: new Date(startsAt).toISOString(),
          endsAt: new Date(endsAt).toISOString(),
        })),
      ),
    )
    .post('/events/:id/:change{start|end}', context => {
      const id = Number(context.req.param('id'));
      const isDone = context.req.param('change') === 'start' ? events.start(id) : events.end(id);
      return isDone ? context.json({}) : fail(context, 404, 'There is no such event');
    })
    .post('/messages/:channel', async context => {
      live.publish(context.req.param('channel'), await context.req.json());
      return context.json({});
    })
    .post('/tokens/expire', context => {
      accounts.expireTokens();
      return context.json({});
    })
    .post('/streams/expire', context => {
      backend.tickets.expire();
      return context.json({});
    })
    .post('/sessions/end', context => {
      accounts.endSessions();
      return context.json({});
    })
    .put('/settings/:realm', async context => {
      const realm = context.req.param('realm');
      if (!isRealmId(realm)) return fail(context, 404, 'There is no such client configuration');
      settings.edit(realm, await readBody(context));
      return context.json({});
    })
    .get('/analytics', context => context.json(backend.analytics))
    .get('/requests', context => context.json(requests.entries))
    .get('/reports', context => context.json(reports.getEvents()));
}
