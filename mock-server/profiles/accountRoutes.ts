import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceEnv } from '../http/ServiceEnv';
import { optionalField } from '../presets/signIn';
import { getSession } from '../session/getSession';
import { requireAdult } from '../session/identifyCaller';
import { getConsentFields, readConsentAnswers } from './consentFields';

/** The pairing code that a TV displays. */
const TELEVISION_PIN = '470047';
const PIN = /^\d{4}$/;

export function createAccountRoutes({ accounts, settings }: Backend) {
  return new Hono<ServiceEnv>()
    .get('/v2/user/preferences', context => context.json(getSession(context).profile.preferences))
    .put('/v2/user/preferences', async context => {
      const { profile } = getSession(context);
      profile.preferences = { ...profile.preferences, ...(await readBody(context)) };
      return context.json({});
    })
    .get('/v2/user/profile', context => {
      const { account } = getSession(context);
      const [firstName = '', lastName = ''] = account.name.split(' ');
      return context.json({
        id: account.id,
        contactEmail: account.email,
        createdDate: account.createdDate,
        name: { fullName: account.name, firstName, lastName },
        ...account.details,
      });
    })
    .put('/v2/user/billing-details', async context => {
      const { account } = getSession(context);
      account.details = { ...account.details, ...(await readBody(context)) };
      if (account.missing !== 'CONSENT') account.missing = undefined;
      return context.json({});
    })
    .get('/v2/user/missing-information', context => {
      const { account } = getSession(context);
      const { origin, realm } = context.get('caller');
      const provider = settings
        .get(realm, origin)
        .authenticationProviders?.find(({ name }) => name === 'ID');
      const { missing } = account;
      const signUpFields = { ALL: provider?.fields, CONSENT: [], OPTIONAL_FIELD: [optionalField] };
      return context.json({
        signUpFields: (missing && signUpFields[missing]) ?? [],
        consentFields:
          missing === 'ALL' || missing === 'CONSENT' ? getConsentFields(context.get('caller')) : [],
      });
    })
    .delete('/v4/user', requireAdult, context => {
      accounts.delete(getSession(context).account);
      return context.json({});
    })
    .post('/v2/token/alt/pin/redeem', async context => {
      const { pin } = await readBody(context);
      return pin === TELEVISION_PIN ? context.json({}) : fail(context, 404, 'altAuthIncorrectPin');
    })
    .delete('/v2/realm/authentication-providers/:provider', context => {
      const { linkedAccounts } = getSession(context).account;
      const provider = context.req.param('provider');
      const index = linkedAccounts.findIndex(linked => linked.provider === provider);
      if (index < 0) return fail(context, 404, 'contentNotAvailable');
      linkedAccounts.splice(index, 1);
      return context.json({});
    })
    .post('/v1/parental-control', requireAdult, async context => {
      const { account } = getSession(context);
      const { pin, status } = await readBody(context);
      if (!PIN.test(String(pin))) return fail(context, 400, 'invalidPin');
      if (account.pin && account.pin !== pin) return fail(context, 404, 'invalidPin');
      account.pin = String(pin);
      account.isRestricted = status === 'RESTRICTED';
      const authToken = accounts.issueAccessToken(getSession(context), context.get('caller').realm);
      return context.json({ authToken });
    })
    .post('/v1/parental-control/pin', context => context.json({ sent: true }))
    .get('/v2/consent-prompt/answers', context => {
      const { consents } = getSession(context).account;
      const fields = getConsentFields(context.get('caller'));
      return context.json({
        answers: fields
          .filter(({ fieldType }) => fieldType === 'BINARY_CHOICE')
          .map(consentField => ({
            consentField,
            answer: String(consents[consentField.fieldName] ?? ''),
          })),
      });
    })
    .put('/v2/consent-prompt', async context => {
      const answers: unknown = await context.req.json().catch(() => undefined);
      if (!Array.isArray(answers)) return fail(context, 400, 'pleaseProvideAValue');
      const { account } = getSession(context);
      account.consents = { ...account.consents, ...readConsentAnswers(answers) };
      if (account.missing === 'CONSENT') account.missing = undefined;
      return context.json({});
    });
}
