import type { MiddlewareHandler } from 'hono';

export interface LoggedRequest {
  method: string;
  /** With its query. */
  path: string;
  /** Kept in memory for tests that ask whose token was sent, and never printed. */
  authorization?: string;
  language?: string;
  /** Absent while the answer is on its way. */
  status?: number;
}

const LIMIT = 5000;

/** What was asked of the service, the oldest first. */
export class RequestLog {
  readonly entries: LoggedRequest[] = [];

  /** The requests whose path holds a text. */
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
