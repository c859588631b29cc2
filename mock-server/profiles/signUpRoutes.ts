import { Hono } from 'hono';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getConsentFields } from './consentFields';

const countryCodes =
  'AE AR AT AU BE BR CA CH CL CO CZ DE DK EG ES FI FR GB GR HU IE IN IS IT JP KE KR MA MX NG NL NO NZ PE PH PL PT QA RO SA SE SG TR UA US ZA'.split(
    ' ',
  );
const addressFields = ['line1', 'postalCode'].map(fieldName => ({ fieldName, required: true }));
const states =
  'AZ Arizona,CA California,CO Colorado,FL Florida,GA Georgia,IL Illinois,MA Massachusetts,NV Nevada,NY New York,OH Ohio,TX Texas,WA Washington'
    .split(',')
    .map(state => ({ value: state.slice(0, 2), displayName: state.slice(3) }));
/** The countries whose address inputs differ from the usual two. */
const ownAddressFields: Record<string, object[]> = {
  QA: [],
  US: [
    ...addressFields,
    { fieldName: 'administrativeLevel1', required: true, acceptableValues: states },
  ],
};

/** Public routes with the data that the sign-up form needs. */
export const signUpRoutes = new Hono<ServiceEnv>()
  .get('/v3/i18n/country-codes', context => {
    const { language, session } = context.get('caller');
    const names = new Intl.DisplayNames(language, { type: 'region' });
    return context.json({
      countries: countryCodes
        .map(code => ({
          iso3166alpha2: code,
          name: names.of(code) ?? code,
          addressRequiredFields: ownAddressFields[code] ?? addressFields,
        }))
        .sort((left, right) => left.name.localeCompare(right.name, language)),
      callerCountryCode: session?.account.country ?? 'GB',
    });
  })
  .get('/v2/consent-prompt', context =>
    context.json({
      fields: getConsentFields(context.get('caller')),
      outsideAllowedTerritories: false,
      usingVpnOnDisallowingRealm: false,
    }),
  );
