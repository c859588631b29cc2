import { createHash } from 'node:crypto';
import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';

export interface Fault {
  /** Path pattern without the query string; "*" is a wildcard. */
  path: string;
  /** Only matches requests with this method. */
  method?: string;
  /** Milliseconds to wait before responding or failing. */
  delay?: number;
  /**
   * error: an error status with messages. broken: a truncated body. expired: the token is treated
   * as expired. silent: no response. hangUp: the connection drops. Undefined: the normal response.
   */
  kind?: 'error' | 'broken' | 'expired' | 'silent' | 'hangUp';
  /** Status of an error fault; defaults to 500. */
  status?: number;
  messages?: string[];
  /** Number of requests to affect; unlimited by default. */
  times?: number;
  /** Affects only every nth request. */
  every?: number;
  /**
   * With `every`: picks that share of the requests at random. The same seed picks the same attempts
   * of each path, in whatever order concurrent requests arrive.
   */
  seed?: number;
}

interface ActiveFault extends Fault {
  pattern: RegExp;
  seen: number;
  hits: number;
  /** By method and path. */
  attempts: Map<string, number>;
}

function toPattern(path: string): RegExp {
  const parts = path.split('*').map(part => part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`);
}

function isDue(fault: ActiveFault, request: string): boolean {
  const { attempts, every = 1, seed } = fault;
  fault.seen += 1;
  if (seed === undefined) return fault.seen % every === 0;
  const attempt = (attempts.get(request) ?? 0) + 1;
  attempts.set(request, attempt);
  const hash = createHash('sha256').update(`${seed} ${request} ${attempt}`).digest();
  return hash.readUInt32BE() % every === 0;
}

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Fault injection, for tests and for checking the app's error handling by hand. */
export class Faults {
  private readonly active = new Set<ActiveFault>();
  /** How many requests have got no response. */
  silentCount = 0;

  /** Returns a function that removes the fault. */
  add(fault: Fault): () => void {
    const active = {
      ...fault,
      pattern: toPattern(fault.path),
      seen: 0,
      hits: 0,
      attempts: new Map(),
    };
    this.active.add(active);
    return () => void this.active.delete(active);
  }

  clear(): void {
    this.active.clear();
  }

  readonly apply: MiddlewareHandler<ServiceEnv> = async (context, next) => {
    const fault = this.take(context.req.method, context.req.path);
    if (fault?.delay) await wait(fault.delay);
    switch (fault?.kind) {
      case 'error': {
        const status = (fault.status ?? 500) as ContentfulStatusCode;
        return fail(context, status, ...(fault.messages ?? ['sorrySomethingWentWrong']));
      }
      case 'expired':
        return fail(context, 401, 'The token has expired');
      case 'silent':
        this.silentCount += 1;
        // Ends when the client times out or the server closes.
        return new Promise<never>(() => {});
      case 'hangUp':
        context.env.outgoing.destroy();
        return new Promise<never>(() => {});
      case 'broken': {
        await next();
        const text = await context.res.text();
        context.res = new Response(text.slice(0, text.length / 2), context.res);
        return undefined;
      }
      default:
        return next();
    }
  };

  private take(method: string, path: string): ActiveFault | undefined {
    // CORS preflights come from the browser and don't count as app requests.
    if (method === 'OPTIONS') return undefined;
    for (const fault of this.active) {
      if ((fault.method && fault.method !== method) || !fault.pattern.test(path)) continue;
      if (!isDue(fault, `${method} ${path}`)) continue;
      fault.hits += 1;
      if (fault.times && fault.hits >= fault.times) this.active.delete(fault);
      return fault;
    }
    return undefined;
  }
}
