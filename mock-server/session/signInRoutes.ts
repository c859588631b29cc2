import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import type { Account } from './Account';

/** Sign-in routes, which need no token. */
export function createSignInRoutes({ accounts, settings }: Backend) {
  const welcome = (context: ServiceContext, account: Account) => {
    const device = context.req.header('x-device-id') ?? randomUUID();
    return context.json({
      ...accounts.issue(account, context.get('caller').realm),
      deviceId: device,
      linkedAccounts: account.linkedAccounts,
      missingInformationStatus: account.isIncomplete ? 'MISSING' : 'NONE',
    });
  };
  const refuse = (context: ServiceContext) => fail(context, 401, 'failedAuthentication');

  const signInWithPassword = (idField: string, passwordField: string) => {
    return async (context: ServiceContext) => {
      const body = await readBody(context);
      const account = accounts.signIn(body[idField], body[passwordField]);
      return account ? welcome(context, account) : refuse(context);
    };
  };

  const signUp = (idField: string, passwordField: string) => async (context: ServiceContext) => {
    const body = await readBody(context);
    const email = body[idField];
    const password = body[passwordField];
    if (typeof email !== 'string' || !/^\S+@\S+\.\S+$/.test(email)) {
      return fail(context, 400, 'emailIsInvalid');
    }
    if (typeof password !== 'string' || password.length < 4) {
      return fail(context, 400, 'passwordMustBeBetween4And256Characters');
    }
    const details = Object(body['meta_fields']) as Record<string, unknown>;
    const account = accounts.signUp(email, password, String(details['fullName'] ?? ''));
    if (!account) return fail(context, 409, 'confirmedUserAlreadyExists');
    account.details = details;
    account.partitions = Object(body['partitionData']) as Record<string, string[]>;
    return welcome(context, account);
  };

  /** Every third-party sign-in resolves to the same sample user. */
  const signInWithProvider = (proof: string, provider: string) => {
    return async (context: ServiceContext) => {
      const given = (await readBody(context))[proof];
      const account = accounts.findByEmail('fan@vantor.example');
      if (!account || typeof given !== 'string' || !given || given === 'refused') {
        return refuse(context);
      }
      if (!account.linkedAccounts.some(linked => linked.provider === provider)) {
        account.linkedAccounts.push({ provider, displayName: account.name });
      }
      return welcome(context, account);
    };
  };

  return (
    new Hono<ServiceEnv>()
      .post('/v2/login', signInWithPassword('id', 'secret'))
      .post('/v2/login/kelto', signInWithPassword('id', 'secret'))
      .post('/v1/firebase-auth/auth', signInWithPassword('username', 'password'))
      .post('/v2/login/guest/checkin', context => {
        const { origin, realm } = context.get('caller');
        const { guestsAllowed } = settings.get(realm, origin);
        return guestsAllowed ? welcome(context, accounts.createGuest()) : refuse(context);
      })
      .post('/v2/user', signUp('email', 'secret'))
      .post('/v1/firebase-auth/signup', signUp('username', 'password'))
      .post('/v1/token/alt/otp/login', signInWithProvider('pin', 'OTP'))
      .post('/v2/openid/:client/token', signInWithProvider('authorisationCode', 'OPENID_CONNECT'))
      .post(
        '/v2/generic-oauth/:client/token',
        signInWithProvider('authorisationCode', 'GENERIC_OAUTH'),
      )
      .post('/v2/user/gigya/jwt', signInWithProvider('jwt', 'GIGYA'))
      .post('/v2/login/apple-id', signInWithProvider('identityToken', 'APPLE_ID'))
      .post('/v2/login/social/facebook', signInWithProvider('code', 'FACEBOOK'))
      .post('/v2/login/social/google', signInWithProvider('idToken', 'GOOGLE'))
      .post('/v1/firebase-auth/social', signInWithProvider('token', 'FIREBASE'))
      // Responds the same whether or not the email is registered.
      .post('/v2/reset-password/create', context => context.json({ sent: true }))
      .post('/v2/token/refresh', async context => {
        const { refreshToken } = await readBody(context);
        const pair = accounts.refresh(
          typeof refreshToken === 'string' ? refreshToken : undefined,
          context.get('caller').realm,
        );
        return pair ? context.json(pair) : fail(context, 401, 'refreshTokenExpiredMessage');
      })
  );
}
