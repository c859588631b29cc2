import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import type { Language } from '../labels/languages';
import type { RealmId } from '../realms/realmIds';
import type { Session } from '../session/Accounts';

/** Who is asking, for which application, and in which words the answer is to be. */
export interface Caller {
  /** Absent without a valid token. */
  session?: Session;
  realm: RealmId;
  language: Language;
  /** The address by which the caller knows the service: pictures and streams must lie there too. */
  origin: string;
}

export interface ServiceEnv {
  Bindings: HttpBindings;
  Variables: { caller: Caller };
}

/** A request, with who sent it. */
export type ServiceContext = Context<ServiceEnv>;
