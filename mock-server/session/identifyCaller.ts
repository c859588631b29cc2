import { randomUUID } from 'node:crypto';
import type { MiddlewareHandler } from 'hono';
import { fail } from '../http/fail';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { chooseLanguage } from '../labels/languages';
import { isRealmId } from '../realms/realmIds';
import type { Accounts } from './Accounts';

const BEARER = /^Bearer (\S+)$/;

export const getBearerToken = (context: ServiceContext) =>
  BEARER.exec(context.req.header('authorization') ?? '')?.[1];

/** Identifies the caller and adds the region header to every response. */
export const identifyCaller =
  (accounts: Accounts): MiddlewareHandler<ServiceEnv> =>
  async (context, next) => {
    const realm = context.req.header('realm') ?? 'qor.vantor';
    if (!isRealmId(realm)) return fail(context, 404, 'no settings found for realm');
    const session = accounts.authorise(getBearerToken(context), realm);
    context.set('caller', {
      session,
      realm,
      language: chooseLanguage(realm, context.req.header('accept-language')),
      origin: new URL(context.req.url).origin,
    });
    await next();
    if (session?.isOutdated) {
      const replacement = accounts.issueAccessToken(session, realm);
      context.header('ReplacementAuthorisation', replacement);
    }
    context.header('outside-region', session?.account.usesVpn ? 'VPN' : 'INSIDE');
    context.header('request-id', randomUUID());
    return undefined;
  };

/** Rejects requests without a valid token. */
export const requireSession: MiddlewareHandler<ServiceEnv> = async (context, next) => {
  if (!context.get('caller').session) return fail(context, 401, 'Not authorised');
  return next();
};

/** Rejects requests from a child profile. */
export const requireAdult: MiddlewareHandler<ServiceEnv> = async (context, next) => {
  const isChild = context.get('caller').session?.profile.type === 'CHILD';
  return isChild ? fail(context, 403, 'Not authorised') : next();
};
