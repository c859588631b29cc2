import type { ServiceContext } from '../http/ServiceEnv';
import type { Session } from './Accounts';

/** The session of a request that got past `requireSession`. */
export function getSession(context: ServiceContext): Session {
  const { session } = context.get('caller');
  if (!session) throw new Error('This path must stand behind requireSession');
  return session;
}
