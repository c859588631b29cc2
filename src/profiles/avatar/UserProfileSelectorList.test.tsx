import { act, fireEvent, screen } from '@testing-library/react-native';
import * as overlays from '#/navigation/overlays';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { normaliseProfileListData } from '#/profiles/userProfile/normaliseProfileListData';
import type { UserProfile } from '#/profiles/userProfile/types';
import { AuthenticationActions } from '#/session/authentication/actions';
import { setupTestApp } from '#/testing/setupTestApp';
import { UserProfileSelectorList } from './UserProfileSelectorList';

const items = ['Ada', 'Ben'].map(
  name => ({ profileId: name, displayName: name, avatar: `${name}.png` }) as UserProfile,
);

function open(tp: 'a' | 'c' = 'a') {
  const { render, store } = setupTestApp();
  store.dispatch(
    AuthenticationActions.updateSession({ user: { rpd: {}, pro: { id: 'Ada', tp } } }),
  );
  const list = normaliseProfileListData({ items });
  store.dispatch(UserProfileActions.fetchProfileListSuccess(list));
  render(<UserProfileSelectorList componentId="menu" />);
  return store;
}

it('pressing another profile switches to it, and pressing the current one shows a toast', () => {
  const toast = jest.spyOn(overlays, 'showToast').mockReturnValue();
  const switched = jest.spyOn(UserProfilesPinInputHelper, 'switchUserProfile').mockResolvedValue();
  open();
  fireEvent.press(screen.getByLabelText(/active profile Ada/));
  expect([toast.mock.calls.length, switched.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByLabelText('Ben'));
  expect(switched).toHaveBeenCalledWith(items[1]);
});

it('is hidden while profiles are updating, and has no edit button for a child', () => {
  const store = open('c');
  screen.getByLabelText('Ben');
  expect(screen.queryByTestId('EDIT_USER_PROFILES_BUTTON')).toBeNull();
  act(() => void store.dispatch(UserProfileActions.updateProfileRequest({ id: 'Ben' })));
  expect(screen.queryByLabelText('Ben')).toBeNull();
});
