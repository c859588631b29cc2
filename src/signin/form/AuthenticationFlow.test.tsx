import { fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { AuthenticationActions } from '#/session/authentication/actions';
import { buildFlow } from '#/session/authentication/buildFlow';
import { getEmailField, getPasswordField } from '#/session/fields/credentialFields';
import type { AuthenticationProviderField } from '#/session/types';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationFlowContext } from '#/signin/frame/AuthenticationFlowContext';
import { setupTestApp } from '#/testing/setupTestApp';
import { AuthenticationFlow } from './AuthenticationFlow';

jest.mock('./useFlowNavigation');

const flowId = FlowId.CORVANE_ID_REGISTER;

async function open(fields: AuthenticationProviderField[] = []) {
  const { render, store } = setupTestApp();
  const partition = { name: 'clubs', mappingKey: 'clb', minOptions: 0, options: { items: [] } };
  const config = { extraFields: [getEmailField(), getPasswordField()], withProviderFields: true };
  const flow = buildFlow(store.getState(), { config, flowId, provider: { name: 'ID', fields } });
  flow.steps.unshift({ type: 'partitions', stepPaginationPosition: 'TOP', partition } as never);
  flow.partitions = { clb: [] };
  store.dispatch(AuthenticationActions.createFlowSuccess({ [flowId]: flow }));
  await render(
    <AuthenticationFlowContext value={{ flowId }}>
      <AuthenticationFlow componentId="screen" flowId={flowId} onSubmit={jest.fn()} />
    </AuthenticationFlowContext>,
  );
  return () => store.getState().authentication.flows[flowId]?.fields;
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);

it('shows an error only after the input has lost the focus', async () => {
  await open();
  await press('SKIP_BUTTON');
  await fireEvent(screen.getByTestId('FORM_EMAIL'), 'focus');
  await type('FORM_EMAIL', 'fan@');
  expect(screen.queryByTestId('EMAILMUSTBEINASCII')).toBeNull();
  await fireEvent(screen.getByTestId('FORM_EMAIL'), 'blur');
  expect(screen.getByTestId('EMAILMUSTBEINASCII')).toBeTruthy();
  expect(screen.getByTestId('SUBMIT_BUTTON')).toBeDisabled();
});

it('leaves no password in the store or in analytics when it closes on a partition step', async () => {
  const track = jest.spyOn(AnalyticsManager, 'track');
  const getFields = await open();
  await press('SKIP_BUTTON');
  await type('FORM_EMAIL', 'fan@vantor.example');
  await fireEvent(screen.getByTestId('FORM_PASSWORD'), 'focus');
  await type('FORM_PASSWORD', 'left-hook');
  await press('SUBMIT_BUTTON');
  expect(getFields()?.['password']?.value).toBe('left-hook');
  await press('FORM_SECTION_ITEM_0');
  await screen.unmount();
  expect(getFields()).toMatchObject({
    email: { value: 'fan@vantor.example' },
    password: { value: '' },
  });
  expect(JSON.stringify(track.mock.calls)).not.toContain('left-hook');
});

it.each([
  { fieldName: 'address', fieldType: 'ADDRESS', required: true },
  { fieldName: 'phoneNumber', fieldType: 'TEXT', required: true },
])('offers Retry when a required $fieldName has no countries', async field => {
  await open([field]);
  expect(screen.getByTestId('NO_RESULTS')).toBeTruthy();
});
