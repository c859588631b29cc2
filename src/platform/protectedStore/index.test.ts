import { getItemAsync } from 'expo-secure-store';
import { protectedStore } from './index';

test('a secret that Android can no longer decrypt is missing and can be replaced', async () => {
  await protectedStore.set('token', 'old');
  const getSecret = jest.mocked(getItemAsync);
  const getStored = getSecret.getMockImplementation();
  getSecret.mockRejectedValue(new Error('Could not decrypt the value'));
  expect(await protectedStore.get('other')).toBeNull();
  await protectedStore.set('token', 'new');
  if (getStored) getSecret.mockImplementation(getStored);
  expect(await protectedStore.get('token')).toBe('new');
});
