import { act, fireEvent, screen } from '@testing-library/react-native';
import * as alerts from '#/components/alerts/alerts';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { dialog } from '#/platform/dialog';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import * as prompts from '#/profiles/preferences/promptForValue';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { normaliseProfileListData } from '#/profiles/userProfile/normaliseProfileListData';
import type { UserProfile } from '#/profiles/userProfile/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationActions } from '#/session/authentication/actions';
import type { SessionUser } from '#/session/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { PreferencesScreen } from './PreferencesScreen';

const profile: UserProfile = {
  profileId: 'me',
  accountId: 'account',
  category: 'SECONDARY',
  type: 'ADULT',
  displayName: 'Jules',
  avatar: 'https://vantor.example/avatar.png',
  preferences: {},
};

function open(
  props: { isInitProfile?: boolean } = {},
  items = [profile],
  avatars: string[] | undefined = undefined,
) {
  const { render, store } = setupTestApp();
  Object.assign(DependencyManager.getRealmData() ?? {}, { profileConfiguration: { avatars } });
  Object.assign(SupportedFeatures.dynamic, {
    enableUserProfiles: true,
    enableUserProfilesWithKids: true,
  });
  const user = { sub: 'account', pro: { id: 'me', tp: 'a' } } as SessionUser;
  store.dispatch(AuthenticationActions.updateSession({ tokens: {}, user }));
  store.dispatch(UserProfileActions.fetchProfileListSuccess(normaliseProfileListData({ items })));
  const update = jest.spyOn(UserProfileActions, 'updateProfileRequest');
  const pop = jest.spyOn(NavigationWrapper, 'pop').mockReturnValue();
  jest.spyOn(NavigationWrapper, 'mergeOptions').mockReturnValue();
  render(<PreferencesScreen componentId="editor" {...props} />);
  // A failed fetch leaves the form with the stored profile.
  act(() => void store.dispatch(UserProfileActions.fetchProfileFailure({})));
  return { pop, store, update };
}

const saveButton = () => screen.getByTestId('SAVE_PROFILE_BUTTON');
const toggle = (id: string, value: boolean) =>
  fireEvent(screen.getByTestId(`PREFERENCES_SWITCH_PREFIX_${id}`), 'valueChange', value);

afterEach(() => jest.restoreAllMocks());

it("shows the app's preferences when there is no profile to edit", () => {
  open({}, []);
  expect(screen.getByTestId('PREFERENCES_SCREEN')).toBeTruthy();
});

it('saves a device setting without a profile request', () => {
  const { pop, store, update } = open();
  toggle('AUTOADVANCE', true);
  toggle('AUTOADVANCE', false);
  expect(saveButton()).toBeDisabled();
  const isOn = !store.getState().settings.useMobileDataForVideos;
  toggle('USEMOBILEDATAFORVIDEOS', isOn);
  fireEvent.press(saveButton());
  expect(store.getState().settings.useMobileDataForVideos).toBe(isOn);
  expect(update).not.toHaveBeenCalled();
  expect(pop).toHaveBeenCalledTimes(1);
});

it('stays open with its edits when the player updates the profile', () => {
  const { pop, store, update } = open();
  toggle('AUTOADVANCE', true);
  const request = { id: 'me', preferences: { autoAdvance: false, audioLanguage: 'es_ES' } };
  act(() => void store.dispatch(UserProfileActions.updateProfileRequest(request)));
  act(() => void store.dispatch(UserProfileActions.updateProfileSuccess(request)));
  expect(pop).not.toHaveBeenCalled();
  fireEvent.press(saveButton());
  expect(update.mock.lastCall?.[0].preferences).toEqual({ autoAdvance: true });
});

it('saves subtitles that are turned off as false', async () => {
  const items = [{ ...profile, preferences: { subTitleLanguage: 'de_DE' } }];
  jest.spyOn(prompts, 'promptForValue').mockResolvedValue('');
  const { update } = open({}, items);
  await act(async () => {
    fireEvent.press(screen.getByTestId('PREFERENCES_TITLE_PREFIX_SUBTITLELANGUAGE'));
  });
  fireEvent.press(saveButton());
  expect(update.mock.lastCall?.[0].preferences).toEqual({ subTitleLanguage: false });
});

it("confirms a change of the current profile's type, then switches with the saved type", () => {
  const { update } = open();
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const switchTo = jest.spyOn(UserProfilesPinInputHelper, 'switchUserProfile').mockResolvedValue();
  const [, child] = screen.getAllByTestId('PREFERENCES_RADIO_BUTTON_PREFIX_TYPE');
  if (child) fireEvent.press(child);
  fireEvent.press(saveButton());
  expect(update).not.toHaveBeenCalled();
  act(() => alert.mock.lastCall?.[0].buttons?.[0]?.onPress?.());
  act(() => update.mock.lastCall?.[0].callback?.());
  expect(switchTo).toHaveBeenCalledWith({ ...profile, type: 'CHILD' });
});

it.each([
  [['https://vantor.example/avatar.png'], false],
  [undefined, true],
])('with the avatars %j, a profile without one can be created: %s', (avatars, canCreate) => {
  open({ isInitProfile: true }, [{ ...profile, avatar: '' }], avatars);
  expect(saveButton().props.accessibilityState.disabled).toBe(!canCreate);
});

it('ends the set-up of the main profile only once it has been saved', () => {
  const { update } = open({ isInitProfile: true });
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReturnValue('');
  act(() => NavigationState.setShouldShowUserProfileInit(true));
  fireEvent.press(saveButton());
  act(() => update.mock.lastCall?.[0].onFailure?.({ status: 500 }));
  expect(alert).toHaveBeenCalledTimes(1);
  expect(NavigationState.getShouldShowUserProfileInit()).toBe(true);
  fireEvent.press(saveButton());
  act(() => update.mock.lastCall?.[0].callback?.());
  expect(NavigationState.getShouldShowUserProfileInit()).toBe(false);
});
