import { act } from '@testing-library/react-native';
import * as alerts from '#/components/alerts/alerts';
import type { PreferencesProps } from '#/profiles/preferences/types';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { AccountScreen } from './Account';

const mockList = jest.fn((_props: PreferencesProps) => null);
jest.mock('#/profiles/preferences/PreferencesScroll', () => ({
  PreferencesScroll: (props: PreferencesProps) => mockList(props),
}));
const shown = () => mockList.mock.lastCall?.[0] as PreferencesProps;

it('shows PIN protection as on when removing the PIN fails', async () => {
  const { render, store } = setupTestApp();
  store.dispatch(UserProfileActions.setPinSuccess({ pin: '1234' }));
  render(<AccountScreen componentId="account" />);
  const id = 'userProfilePinProtection';
  const onItemInteraction = jest.fn((_item, _value, { update }) => update());
  const item = {
    id,
    title: 'PIN',
    type: 6,
    groupId: 'access',
    index: 0,
    onItemInteraction,
  } as const;
  await act(async () => shown().onInteraction?.(item, false));
  expect(shown().data).toMatchObject({ [id]: false });

  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReturnValue('');
  const failure = { status: 422 };
  await act(async () => void store.dispatch(UserProfileActions.setPinRequest({ pin: '' })));
  await act(async () => void store.dispatch(UserProfileActions.setPinFailure(failure)));
  expect(shown().data).toMatchObject({ [id]: true });
  expect(alert).toHaveBeenCalledWith(failure, 'userProfiles');
});
