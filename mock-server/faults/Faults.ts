import type { MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';

export interface Fault {
  /** The paths that fail, without their query; "*" stands for any text. */
  path: string;
  /** Only requests of this method. */
  method?: string;
  /** Milliseconds to wait before the answer or the failure. */
  delay?: number;
  /**
   * error: an error status with messages. broken: half of the true answer. expired: the token counts
   * as expired. silent: no answer at all. hangUp: the connection breaks. Absent: the true answer.
   */
  kind?: 'error' | 'broken' | 'expired' | 'silent' | 'hangUp';
  /** Of an error; 500 when absent. */
  status?: number;
  messages?: string[];
  /** How many requests it hits before it is over; all of them when absent. */
  times?: number;
  /** Hits only one request in so many. */
  every?: number;
}

interface ActiveFault extends Fault {
  pattern: RegExp;
  seen: number;
  hits: number;
}

function toPattern(path: string): RegExp {
  const parts = path.split('*').map(part => part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`);
}

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** Failures on purpose, for tests and for trying how the application bears them. */
export class Faults {
  private readonly active = new Set<ActiveFault>();

  /** Gives the way to end the fault. */
  add(fault: Fault): () => void {
    const active = { ...fault, pattern: toPattern(fault.path), seen: 0, hits: 0 };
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
        // Ended by the caller's own time-out, or when the service closes.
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
    // A browser asks first whether it may ask; that question is no request of the application.
    if (method === 'OPTIONS') return undefined;
    for (const fault of this.active) {
      if ((fault.method && fault.method !== method) || !fault.pattern.test(path)) continue;
      fault.seen += 1;
      if (fault.every && fault.seen % fault.every !== 0) continue;
      fault.hits += 1;
      if (fault.times && fault.hits >= fault.times) this.active.delete(fault);
      return fault;
    }
    return undefined;
  }
}
