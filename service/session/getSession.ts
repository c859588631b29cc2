import type { Context } from 'hono';
import type { ServiceEnv } from '../http/ServiceEnv';
import type { Session } from './Accounts';

/** The session of a request that got past `requireSession`. */
export function getSession(context: Context<ServiceEnv>): Session {
  const { session } = context.get('caller');
  if (!session) throw new Error('This path must stand behind requireSession');
  return session;
}
