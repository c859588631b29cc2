import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { hasRequiredConsent, readConsentAnswers } from '../profiles/consentFields';
import type { Account } from './Account';
import type { SignInMethod } from './Accounts';
import { getBearerToken } from './identifyCaller';

/** By the first segment of a sign-in path; every other route counts as "ID". */
const METHODS: Record<string, SignInMethod> = {
  'firebase-auth': 'FIREBASE',
  'generic-oauth': 'GENERIC_OAUTH',
  openid: 'OPENID_CONNECT',
};

/** Sign-in routes, which need no token. */
export function createSignInRoutes({ accounts, settings }: Backend) {
  const welcome = (context: ServiceContext, account: Account) => {
    const device = context.req.header('x-device-id') ?? randomUUID();
    const method = METHODS[/\/v\d\/([^/]+)/.exec(context.req.path)?.[1] ?? ''];
    return context.json({
      ...accounts.issue(account, context.get('caller').realm, account.mainProfile, method),
      deviceId: device,
      linkedAccounts: account.linkedAccounts,
      missingInformationStatus: account.missing ? 'MISSING' : 'NONE',
    });
  };
  const refuse = (context: ServiceContext) => fail(context, 401, 'failedAuthentication');

  /** A guest keeps sending their own token while linking, so it stands for the account they entered. */
  const signedInGuests = new WeakMap<Account, Account>();

  const signInWithPassword = (idField: string, passwordField: string) => {
    return async (context: ServiceContext) => {
      const body = await readBody(context);
      const account = accounts.signIn(body[idField], body[passwordField]);
      const caller = context.get('caller').session?.account;
      if (account && caller?.isGuest) signedInGuests.set(caller, account);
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
    const { origin, realm } = context.get('caller');
    const consents = readConsentAnswers(body['consentAnswers']);
    if (
      settings.get(realm, origin).signupWithConsent &&
      !hasRequiredConsent(consents, context.get('caller'))
    ) {
      return fail(context, 400, 'pleaseProvideAValue');
    }
    const details = Object(body['meta_fields']) as Record<string, unknown>;
    const name =
      details['fullName'] ?? [details['firstName'], details['lastName']].join(' ').trim();
    const account = accounts.signUp(email, password, String(name));
    if (!account) return fail(context, 409, 'confirmedUserAlreadyExists');
    account.consents = consents;
    account.details = details;
    account.partitions = Object(body['partitionData']) as Record<string, string[]>;
    return welcome(context, account);
  };

  /** Accounts by provider and the provider's user id. */
  const socialLinks = new Map<string, Account>();

  /**
   * A social sign-in with a user's token is linked to that user. Any other third-party sign-in
   * resolves to the same sample user.
   */
  const signInWithProvider = (proof: string, provider: string) => {
    return async (context: ServiceContext) => {
      const { [proof]: given, userId } = await readBody(context);
      const identity = `${provider}:${String(userId ?? given)}`;
      const caller = context.get('caller').session?.account;
      const linkTo = caller?.isGuest ? signedInGuests.get(caller) : caller;
      const linked = socialLinks.get(identity);
      const account = linkTo ?? linked ?? accounts.findByEmail('fan@vantor.example');
      if (!account || typeof given !== 'string' || !given || given === 'refused') {
        return refuse(context);
      }
      if (linked && linked !== account) return fail(context, 409, 'accountAlreadyLinked');
      socialLinks.set(identity, account);
      if (!account.linkedAccounts.some(other => other.provider === provider)) {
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
        const { fullGuestAccess } = settings.get(realm, origin);
        return fullGuestAccess === 'ALLOWED'
          ? welcome(context, accounts.createGuest())
          : refuse(context);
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
          getBearerToken(context),
        );
        return pair ? context.json(pair) : fail(context, 401, 'refreshTokenExpiredMessage');
      })
  );
}
