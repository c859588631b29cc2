import { dispatch, store } from '#/base/store';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { damage } from '#/testing/damage';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationActions } from './authentication/actions';
import { buildFlow } from './authentication/buildFlow';
import { getEmailField, getPasswordField } from './fields/credentialFields';
import { getProviderByName } from './providers/getProviders';
import { session } from './session';
import { FlowId } from './vocabulary';

const ann = makeToken({ sub: 'ann', pro: { id: '1' } });
const pair = { authorisationToken: ann, refreshToken: ann };
const field = { fieldName: 'firstName', fieldType: 'TEXT', order: 1, regexValidation: '.' };

const startData = {
  analyticsEvents: { items: [{ name: 'play', status: 'ENABLED' }] },
  authentication: pair,
  eventCount: 3,
  iconStore: { icons: { play: {} } },
  labels: { default_locale: 'en_US', selected_locale: 'en_US', translations: { en_US: {} } },
  menu: { menus: [{ layout: 'BOTTOM', items: [{ title: 'Home', type: 'SECTION', data: {} }] }] },
  preferences: { audioLanguage: 'en-GB', enableEnhancedLogging: 1 },
  readAuthenticationProvidersResponse: {
    authenticationProviders: [{ name: 'ID', fields: [field] }],
  },
  settings: { profileConfiguration: { status: 'ALL' } },
  userProfiles: { items: [{ profileId: '1', category: 'MAIN', displayName: 'Ann' }] },
};

async function findFailures<Response>(
  response: Response,
  run: (damaged: Response) => Promise<ReturnType<typeof setupTestSession>>,
): Promise<string[]> {
  const failures: string[] = [];
  for (const [description, damaged] of damage(response)) {
    const { logged, screens } = await run(damaged);
    const [error] = [...screens.callErrorAlert.mock.calls, ...logged.mock.calls];
    if (error) failures.push(`${description}: ${error}`);
  }
  return failures;
}

it('starts with one damaged field in the start-up data, whichever it is', async () => {
  const failures = await findFailures(startData, async damaged => {
    const test = setupTestSession({ '/v1/init': damaged });
    await test.signIn(pair);
    await session.init({ shouldUpdateLanguageAlignment: true });
    SupportedFeatures.setup();
    const provider = getProviderByName('ID') ?? { name: 'ID' };
    const config = { withProviderFields: true };
    buildFlow(store.getState(), { flowId: FlowId.CORVANE_ID_REGISTER, provider, config });
    return test;
  });
  expect(failures).toEqual([]);
});

it('signs in with one damaged field beside the tokens, whichever it is', async () => {
  const details = { linkedAccounts: [{ provider: 'ADOBE_DCR' }], missingInformationStatus: 'NONE' };
  const flowId = FlowId.CORVANE_ID_LOGIN;
  const config = { extraFields: [getEmailField(), getPasswordField()] };
  const failures = await findFailures(details, async damaged => {
    const test = setupTestSession({ '/login': { ...pair, ...damaged }, '/v1/init': {} });
    const flow = buildFlow(store.getState(), { flowId, provider: { name: 'ID' }, config });
    for (const field of Object.values(flow.fields)) field.value = 'fan';
    dispatch(AuthenticationActions.createFlowSuccess({ [flowId]: flow }));
    await session.login(flowId);
    return test;
  });
  expect(failures).toEqual([]);
});
