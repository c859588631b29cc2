import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { Caller, ServiceEnv } from '../http/ServiceEnv';
import { getAvatarUrls } from '../images/drawAvatar';
import type { Account, Profile } from '../session/Account';
import { getSession } from '../session/getSession';
import { requireAdult } from '../session/identifyCaller';

export const MAX_PROFILES = 5;
const PIN = /^\d{4}$/;
/** The code in the PIN reset email. */
const PIN_RESET_CODE = '4700';

/** An avatar's URL depends on the caller, so the sample profiles get theirs here. */
function presentProfile(profile: Profile, caller: Caller): Profile {
  const [adult = '', child = ''] = getAvatarUrls(caller);
  return { ...profile, avatar: profile.avatar || (profile.type === 'CHILD' ? child : adult) };
}

export function getProfileList(account: Account, caller: Caller) {
  return {
    items: account.profiles.map(profile => presentProfile(profile, caller)),
    pinProtection: account.pin ? 'PROTECTED' : 'UNPROTECTED',
  };
}

/** Merges the request body's fields into a profile. */
function change(profile: Profile, body: Record<string, unknown>): void {
  if (typeof body['displayName'] === 'string') profile.displayName = body['displayName'];
  if (typeof body['avatar'] === 'string') profile.avatar = body['avatar'];
  if (body['type'] === 'CHILD' || body['type'] === 'ADULT') profile.type = body['type'];
  profile.preferences = { ...profile.preferences, ...Object(body['preferences']) };
}

export function createProfileRoutes({ accounts }: Backend) {
  return new Hono<ServiceEnv>()
    .get('/v1/profile', context =>
      context.json(getProfileList(getSession(context).account, context.get('caller'))),
    )
    .post('/v1/profile', requireAdult, async context => {
      const { account } = getSession(context);
      if (account.profiles.length >= MAX_PROFILES) return fail(context, 409, 'anErrorOccured');
      const body = await readBody(context);
      const name = String(body['displayName'] ?? '').trim();
      if (!name) return fail(context, 400, 'userProfileNameIsRequired');
      const profile = account.makeProfile(randomUUID(), 'SECONDARY', 'ADULT', name);
      change(profile, body);
      account.profiles.push(profile);
      return context.json({ id: profile.profileId });
    })
    .put('/v1/profile/pin', requireAdult, async context => {
      const { pin } = await readBody(context);
      if (pin !== undefined && !PIN.test(String(pin))) return fail(context, 422, 'invalidPin');
      getSession(context).account.pin = pin === undefined ? undefined : String(pin);
      return context.json({});
    })
    .post('/v1/profile/pin', context => context.json({ sent: true }))
    .post('/v1/profile/pin/confirm', async context => {
      const { code } = await readBody(context);
      if (code !== PIN_RESET_CODE) return fail(context, 422, 'incorrectValue');
      getSession(context).account.pin = undefined;
      return context.json({});
    })
    .use('/v1/profile/:id', async (context, next) => {
      const { account } = getSession(context);
      const id = context.req.param('id');
      const isKnown = account.profiles.some(({ profileId }) => profileId === id);
      return isKnown ? next() : fail(context, 404, 'contentNotAvailable');
    })
    .get('/v1/profile/:id', context =>
      context.json(
        presentProfile(
          getSession(context).account.getProfile(context.req.param('id')),
          context.get('caller'),
        ),
      ),
    )
    .put('/v1/profile/:id', async context => {
      const { account, profile: own } = getSession(context);
      const profile = account.getProfile(context.req.param('id'));
      const body = await readBody(context);
      if (own.type === 'CHILD' && (profile !== own || body['type'] === 'ADULT')) {
        return fail(context, 403, 'Not authorised');
      }
      change(profile, body);
      return context.json({});
    })
    .delete('/v1/profile/:id', requireAdult, context => {
      const { account } = getSession(context);
      const profile = account.getProfile(context.req.param('id'));
      if (profile === account.mainProfile) return fail(context, 409, 'mainProfileDescription');
      account.profiles.splice(account.profiles.indexOf(profile), 1);
      return context.json({});
    })
    .post('/v1/profile/:id', async context => {
      const { account } = getSession(context);
      const profile = account.getProfile(context.req.param('id'));
      const { pin } = await readBody(context);
      if (account.pin && profile.type === 'ADULT' && pin !== account.pin) {
        return fail(context, 422, 'invalidPin');
      }
      const authToken = accounts.issueAccessToken(
        { ...getSession(context), profile },
        context.get('caller').realm,
      );
      return context.json({ authToken });
    });
}
