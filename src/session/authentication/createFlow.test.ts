import { applyMiddleware, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { rootReducer } from '#/app/store/rootReducer';
import { type AppStore, dispatch, setStore, store } from '#/base/store';
import { partitionsSagas } from '#/session/partitions/sagas';
import type { AuthenticationProviderField } from '#/session/types';
import { FlowId } from '#/session/vocabulary';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationActions } from './actions';
import { createFlow, createMissingInformationFlow } from './createFlow';
import { authenticationSagas } from './sagas';
import { AuthenticationSelectors } from './selectors';

const flowId = FlowId.CORVANE_ID_REGISTER;
const CREDENTIALS = ['email', 'password', 'passwordConfirm'];
const text = (fieldName: string, order = 0) => ({ fieldName, fieldType: 'TEXT', order });
const address = { fieldName: 'address', fieldType: 'ADDRESS', required: true };
const countries = {
  callerCountryCode: 'GB',
  countries: [
    { iso3166alpha2: 'GB', name: 'UK', addressRequiredFields: [{ fieldName: 'postalCode' }] },
    {
      iso3166alpha2: 'US',
      name: 'USA',
      addressRequiredFields: [
        {
          fieldName: 'administrativeLevel1',
          acceptableValues: [{ value: 'NV', displayName: 'Nevada' }],
        },
      ],
    },
  ],
};

function setup(responses: Record<string, unknown> = {}, settings: object = {}) {
  const test = setupTestSession(responses);
  test.realmService.data['settings'] = settings;
  const sagas = createSagaMiddleware();
  setStore(legacy_createStore(rootReducer, applyMiddleware(sagas)) as AppStore);
  for (const watcher of [...authenticationSagas, ...partitionsSagas]) sagas.run(watcher);
  return test;
}

async function register(fields: AuthenticationProviderField[]) {
  await createFlow({ name: 'ID', fields }, flowId);
  const flow = AuthenticationSelectors.getFlow(store.getState(), flowId);
  if (!flow) throw new Error('no record');
  return flow;
}

it.each([
  [
    'one step for six fields',
    [text('b', 2), text('a', 1), text('c', 3)],
    [['a', 'b', 'c', ...CREDENTIALS]],
  ],
  ['two steps for seven', [...'abcd'].map(name => text(name)), [[...'abcd'], CREDENTIALS]],
  ['no input for the calling code', [text('phoneNumber')], [['phoneNumber', ...CREDENTIALS]]],
  [
    'a form despite a broken pattern',
    [{ ...text('a'), regexValidation: '(' }],
    [['a', ...CREDENTIALS]],
  ],
])('builds %s', async (_case, fields, steps) => {
  setup();
  expect((await register(fields)).steps.map(step => step.fields)).toEqual(steps);
});

it('waits for countries, consent and partitions, whether they succeed or fail', async () => {
  const partition = { mappingKey: 'clb', options: { items: [] } };
  const { requests } = setup(
    { '/v3/i18n': countries, '/v4/partition': { items: [partition] } },
    {
      signUpWithConsent: true,
      optionalPartitionsStatus: 'ENABLED',
      partitionSettings: { status: 'PARTITIONED' },
    },
  );
  const flow = await register([address]);
  expect(requests).toHaveLength(3);
  expect(flow.steps[0]?.partition).toEqual(partition);
  expect(flow).toMatchObject({ partitions: { clb: [] }, fields: { countryCode: { value: 'GB' } } });
});

it("carries values over with their dependent fields, but no password and nobody's consent", async () => {
  setup({ '/v3/i18n': countries });
  const definitions = [address, { fieldName: 'gender', fieldType: 'GENDER' }];
  const typed = {
    countryCode: 'US',
    administrativeLevel1: 'NV',
    email: 'a@b.example',
    password: 'bell',
  };
  const { fields } = await register(definitions);
  const data = Object.fromEntries(
    Object.entries(typed).map(([name, value]) => [name, { ...Object(fields[name]), value }]),
  );
  dispatch(AuthenticationActions.updateStep({ flowId, step: 'fields', data }));
  dispatch(AuthenticationActions.updateConsentValues([{ fieldName: 'terms', value: true }]));

  expect((await register(definitions)).fields).toMatchObject({
    countryCode: { value: 'US' },
    administrativeLevel1: { isVisible: true, value: 'NV' },
    postalCode: { isVisible: false },
    email: { value: 'a@b.example' },
    password: { value: '' },
  });
  expect(AuthenticationSelectors.getConsentAnswers(store.getState())).toEqual([]);
});

it('stores given consent fields at once, without a request', () => {
  const { requests } = setup();
  createMissingInformationFlow({ consentFields: [{ fieldName: 'terms' }] });
  expect(AuthenticationSelectors.getConsentLabels(store.getState())).toEqual([
    { fieldName: 'terms' },
  ]);
  expect(requests).toEqual([]);
});

it('tracks the attempt and throws without a provider', () => {
  const { tracked } = setup();
  expect(() => createFlow(undefined, FlowId.APPLE_ID)).toThrow(/missing params.*appleId/);
  expect(tracked).toHaveBeenCalledWith('authentication.flow.create', { flowId: 'appleId' });
});
