import { Hono } from 'hono';
import { isRecord } from '#/lib/isRecord';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';

export interface AnalyticsEvent {
  service: 'amplitude' | 'mixpanel';
  name: unknown;
  userId: unknown;
  /** The event as the client sent it. */
  raw: Record<string, unknown>;
}

const MAX_EVENTS = 2000;
const ENVELOPE_LIFETIME = 24 * 60 * 60 * 1000;

function parseJson(text: unknown): unknown {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
}

/** The ingestion endpoints of Mixpanel and Amplitude. */
export function createAnalyticsRoutes({ analytics, now }: Backend) {
  const record = (events: AnalyticsEvent[]) => {
    analytics.push(...events);
    analytics.splice(0, analytics.length - MAX_EVENTS);
  };
  return new Hono<ServiceEnv>()
    .post('/mixpanel/track/', async context => {
      const events = parseJson(new URLSearchParams(await context.req.text()).get('data'));
      if (!Array.isArray(events)) return fail(context, 400, 'data must be a list of events');
      record(
        events.filter(isRecord).map(raw => ({
          service: 'mixpanel',
          name: raw['event'],
          userId: isRecord(raw['properties']) ? raw['properties']['$user_id'] : undefined,
          raw,
        })),
      );
      return context.json(1);
    })
    .post('/amplitude', async context => {
      const { events } = await readBody(context);
      if (!Array.isArray(events)) return fail(context, 400, 'events must be a list');
      record(
        events.filter(isRecord).map(raw => ({
          service: 'amplitude',
          name: raw['event_type'],
          userId: raw['user_id'],
          raw,
        })),
      );
      return context.json({ code: 200, events_ingested: events.length, server_upload_time: now() });
    });
}

/** The ad-targeting identity token. */
export function createEnvelopeRoutes({ now }: Backend) {
  return new Hono<ServiceEnv>().get('/v1/liveramp-ats/envelope', context => {
    if (!context.req.header('X-Alt-Origin')?.startsWith('https://')) {
      return fail(context, 400, 'X-Alt-Origin must be an https origin');
    }
    const ttl = new Date(now() + ENVELOPE_LIFETIME).toISOString();
    return context.json({ envelopes: [{ name: '_lr_env', envelope: crypto.randomUUID(), ttl }] });
  });
}
