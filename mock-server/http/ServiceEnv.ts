import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import type { Language } from '../labels/languages';
import type { RealmId } from '../realms/realmIds';
import type { Session } from '../session/Accounts';

/** The session, realm and language of a request. */
export interface Caller {
  /** Undefined without a valid token. */
  session?: Session;
  realm: RealmId;
  language: Language;
  /** The origin that the caller used to reach the server; image and stream URLs must use it too. */
  origin: string;
}

export interface ServiceEnv {
  Bindings: HttpBindings;
  Variables: { caller: Caller };
}

/** A request context that includes the caller. */
export type ServiceContext = Context<ServiceEnv>;
