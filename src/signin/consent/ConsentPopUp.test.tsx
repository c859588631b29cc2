import { act, fireEvent, screen } from '@testing-library/react-native';
import { dismissModal } from '#/navigation/navigate';
import { AuthenticationActions } from '#/session/authentication/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { ConsentPopUp } from './ConsentPopUp';

jest.mock('#/navigation/navigate');

const terms = { fieldName: 'terms', fieldType: 'BINARY_CHOICE', required: true, text: 'Terms' };
const notice = { fieldName: 'notice', text: 'Notice' };
const submit = () => fireEvent.press(screen.getByTestId('CONSENT_SUBMIT_BUTTON'));

it('submits once, and only when every required switch is on', async () => {
  const onSubmit = jest.fn();
  await setupTestApp().render(
    <ConsentPopUp componentId="popup" fields={[terms, notice]} onSubmit={onSubmit} />,
  );
  expect(screen.queryByTestId('CLOSE')).toBeNull();
  await submit();
  await fireEvent(screen.getByTestId('CONSENT_ROW_CHECKBOX_TERMS'), 'valueChange', true);
  await submit();
  await submit();
  expect(onSubmit.mock.calls).toEqual([[[{ answer: true, promptField: 'terms' }]]]);
  expect(dismissModal).toHaveBeenCalledWith('popup');
});

it('fetches a missing prompt with Retry, accepts a text-only one, and reports a close', async () => {
  const onClose = jest.fn();
  const { render, store } = setupTestApp();
  await render(<ConsentPopUp componentId="popup" onClose={onClose} onSubmit={jest.fn()} />);
  expect(screen.getByTestId('CONSENT_SUBMIT_BUTTON')).toBeDisabled();
  await act(
    async () => void store.dispatch(AuthenticationActions.fetchConsentLabelsFailure('down')),
  );
  await fireEvent.press(screen.getByTestId('RETRY_BUTTON'));
  expect(store.getState().authentication.consentLabels.isFetching).toBe(true);
  await act(
    async () =>
      void store.dispatch(AuthenticationActions.fetchConsentLabelsSuccess({ fields: [notice] })),
  );
  expect(screen.getByTestId('CONSENT_SUBMIT_BUTTON')).toBeEnabled();
  await screen.unmount();
  expect(onClose).toHaveBeenCalledTimes(1);
});
