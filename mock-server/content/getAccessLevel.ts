import { AccessTypes } from '#/content/vocabulary';
import type { Caller } from '../http/ServiceEnv';
import type { Access } from './shows';

/** Whether the caller may watch the content, or what blocks it. */
export function getAccessLevel(access: Access, { session }: Caller): AccessTypes {
  const plan = session?.account.plan ?? 'GUEST';
  if (access === 'ELSEWHERE') return AccessTypes.GEOBLOCKED;
  if (access === 'OPEN' || plan === 'MEMBER') return AccessTypes.GRANTED;
  if (plan === 'GUEST') return AccessTypes.GRANTED_ON_SIGN_IN;
  return access === 'MEMBERS' ? AccessTypes.DENIED : AccessTypes.GRANTED;
}
