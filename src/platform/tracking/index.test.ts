import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';
import { flushPromises } from '#/testing/flushPromises';
import { tracking } from './index';

jest.mock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync: jest.fn() }));

it('prompts again when another system prompt was in the way', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener');
  jest
    .mocked(requestTrackingPermissionsAsync)
    .mockResolvedValueOnce({ status: 'undetermined' } as never)
    .mockResolvedValueOnce({ status: 'granted' } as never);
  const answer = tracking.requestPermission();
  await flushPromises();
  expect(requestTrackingPermissionsAsync).toHaveBeenCalledTimes(1);
  const change = addListener.mock.lastCall?.[1] as (state: string) => void;
  change('inactive');
  await flushPromises();
  expect(requestTrackingPermissionsAsync).toHaveBeenCalledTimes(1);
  change('active');
  expect(await answer).toBe('granted');
});
