import { Hono } from 'hono';
import type { Backend } from '../Backend';
import type { ServiceEnv } from '../http/ServiceEnv';

/** The endpoint to which the error-reporting client sends its envelopes. */
export function createReportRoutes({ reports }: Backend) {
  return new Hono<ServiceEnv>().post('/:project{[0-9]+}/envelope/', async context => {
    reports.add(await context.req.text());
    return context.json({ id: String(reports.envelopes.length) });
  });
}
