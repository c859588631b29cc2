import { randomUUID } from 'node:crypto';
import type { MiddlewareHandler } from 'hono';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';
import { chooseLanguage } from '../labels/languages';
import { isRealmId } from '../realms/realmIds';
import type { Accounts } from './Accounts';

const BEARER = /^Bearer (\S+)$/;

/** Identifies the caller and adds the region header to every response. */
export const identifyCaller =
  (accounts: Accounts): MiddlewareHandler<ServiceEnv> =>
  async (context, next) => {
    const realm = context.req.header('realm') ?? 'qor.vantor';
    if (!isRealmId(realm)) return fail(context, 404, 'no settings found for realm');
    const token = BEARER.exec(context.req.header('authorization') ?? '')?.[1];
    const session = accounts.authorise(token, realm);
    context.set('caller', {
      session,
      realm,
      language: chooseLanguage(realm, context.req.header('accept-language')),
      origin: new URL(context.req.url).origin,
    });
    await next();
    if (session?.isOutdated) {
      const replacement = accounts.issueAccessToken(session.account, realm, session.profile);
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
