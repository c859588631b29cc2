import type { MiddlewareHandler } from 'hono';

export interface LoggedRequest {
  method: string;
  /** Includes the query string. */
  path: string;
  /** Kept in memory for tests that check whose token was sent; never printed. */
  authorization?: string;
  language?: string;
  /** Undefined while the request is in flight. */
  status?: number;
}

const LIMIT = 5000;

/** Log of received requests, oldest first. */
export class RequestLog {
  readonly entries: LoggedRequest[] = [];

  /** Returns the requests whose path contains the given string. */
  find(part: string, method?: string): LoggedRequest[] {
    return this.entries.filter(
      entry => entry.path.includes(part) && (!method || entry.method === method),
    );
  }

  clear(): void {
    this.entries.length = 0;
  }

  readonly record: MiddlewareHandler = async (context, next) => {
    const { pathname, search } = new URL(context.req.url);
    const entry: LoggedRequest = {
      method: context.req.method,
      path: `${pathname}${search}`,
      authorization: context.req.header('authorization'),
      language: context.req.header('accept-language'),
    };
    this.entries.push(entry);
    if (this.entries.length > LIMIT) this.entries.shift();
    await next();
    entry.status = context.res.status;
  };
}
