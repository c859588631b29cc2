import type { RootState } from '#/base/store';
import { loadCountries } from '#/session/fields/countriesData';
import { FlowId } from '#/session/vocabulary';
import { authenticationInitialState as initial } from './reducer';
import { AuthenticationSelectors as Selectors } from './selectors';
import type { AuthenticationFlowRecord, AuthenticationState } from './types';

const flowId = FlowId.CORVANE_ID_REGISTER;

beforeAll(loadCountries);

function stateWith(slice: Partial<AuthenticationState>): RootState {
  return { authentication: { ...initial, ...slice } } as RootState;
}

function stateWithForm(values: Record<string, string>, partitions = {}): RootState {
  const fields = Object.fromEntries(
    Object.entries(values).map(([fieldName, value]) => [
      fieldName,
      { fieldName, fieldType: 'TEXT', value, error: false, validationRules: [] },
    ]),
  );
  const flow: AuthenticationFlowRecord = {
    flowId,
    provider: { name: 'ID' },
    config: {},
    steps: [],
    fields,
    partitions,
    isSubmitting: false,
  };
  return stateWith({ flows: { [flowId]: flow } });
}

describe('request bodies', () => {
  it('contain only the filled-in fields', () => {
    const form = { firstName: 'Ann', email: 'a@b.example', password: 'pw', passwordConfirm: 'pw' };
    const state = stateWithForm({ ...form, lastName: '' });
    expect(Selectors.getIdRegisterRequestParams(state, flowId)).toEqual({
      email: 'a@b.example',
      secret: 'pw',
      meta_fields: { firstName: 'Ann' },
    });
    expect(Selectors.getFirebaseIdRegisterRequestParams(state, flowId)).toEqual({
      username: 'a@b.example',
      password: 'pw',
      meta_fields: { firstName: 'Ann' },
    });
  });

  it('include consent, partitions and the address with the other fields', () => {
    const form = stateWithForm({ taxNumber: '1', line1: 'Quay 2', countryCode: 'US' }, { clb: [] });
    const values = [{ fieldName: 'terms', value: true }];
    const consentLabels = { ...initial.consentLabels, values };
    const state = stateWith({ ...form.authentication, consentLabels });
    const body = Selectors.getIdRegisterRequestParams(state, flowId);
    expect(body).toEqual({
      consentAnswers: [{ answer: true, promptField: 'terms' }],
      partitionData: { clb: [] },
      meta_fields: { address: { countryCode: 'US', line1: 'Quay 2' }, taxNumber: '1' },
    });
  });

  it.each([
    [{ phoneCountryCode: 'GB', phoneNumber: '020 1' }, { phoneNumber: '+44020 1' }],
    [{ phoneNumber: '5550100', phoneCountryCode: 'JM' }, { phoneNumber: '+18765550100' }],
    [{ phoneNumber: '5550100', phoneCountryCode: '' }, undefined],
    [{ genderDropdown: 'other', genderText: 'mine' }, { gender: 'mine' }],
    [{ genderDropdown: 'other', genderText: '' }, undefined],
    [{ genderDropdown: 'female', genderText: 'mine' }, { gender: 'female' }],
  ])('merge %j into one field', (form, expected) => {
    const body = Selectors.getIdRegisterRequestParams(stateWithForm(form), flowId);
    expect(body.meta_fields).toEqual(expected);
  });

  it('require both credentials to sign in', () => {
    const complete = stateWithForm({ email: 'a@b.example', password: 'pw' });
    expect(Selectors.getIdLoginRequestParams(complete, flowId)).toEqual({
      id: 'a@b.example',
      secret: 'pw',
    });
    const incomplete = stateWithForm({ email: 'a@b.example', password: '' });
    expect(() => Selectors.getIdLoginRequestParams(incomplete, flowId)).toThrow(
      'invalidIdLoginParams',
    );
    expect(() => Selectors.getFirebaseIdLoginRequestParams(incomplete, undefined)).toThrow(
      'missingFlowId',
    );
  });
});

describe('the signed-in user', () => {
  it.each([
    [undefined, { guest: undefined, child: false, tvProvider: false }],
    [
      { gue: true, rpd: {} },
      { guest: true, child: false, tvProvider: false },
    ],
    [
      { pro: { tp: 'c' as const }, ap: { apt: 'ADOBE_DCR' }, rpd: {} },
      { guest: undefined, child: true, tvProvider: true },
    ],
  ])('%j counts as %j', (user, expected) => {
    const state = stateWith({ session: { tokens: {}, user } });
    expect({
      guest: Selectors.getIsGuest(state),
      child: Selectors.getIsChildUser(state),
      tvProvider: Selectors.getIsAdobeUser(state),
    }).toEqual(expected);
  });
});

it('uses the only country as the default, whatever the API returned', () => {
  const [fr, de] = ['FR', 'DE'].map(code => ({ iso3166alpha2: code, name: code }));
  const countries = { ...initial.countries, defaultCountry: de };
  expect(
    Selectors.getDefaultCountry(stateWith({ countries: { ...countries, data: fr ? [fr] : [] } })),
  ).toBe(fr);
  expect(Selectors.getDefaultCountry(stateWith({ countries }))).toBe(de);
});

it('memoizes the consent answers while the state is unchanged', () => {
  const getConsentAnswers = Selectors.makeGetConsentAnswers();
  const state = stateWith({});
  expect(getConsentAnswers(state)).toBe(getConsentAnswers(state));
});
