import { setNotificationHandler } from 'expo-notifications';

jest.mock('expo-notifications', () => ({ setNotificationHandler: jest.fn() }));

it.each([
  // PushNotificationManager shows a copy of these.
  ['hides a push from Firebase', { 'gcm.message_id': '1' }, false],
  ['shows a push from Batch', { 'com.batch': { i: '1' } }, true],
])('%s that arrives in the foreground of an iPhone', async (_title, payload, isShown) => {
  jest.isolateModules(() => require('.'));
  const [handler] = jest.mocked(setNotificationHandler).mock.lastCall ?? [];
  const request = { identifier: '1', content: {}, trigger: { type: 'push', payload } };
  const notification = { date: 0, request } as never;
  expect(await handler?.handleNotification(notification)).toMatchObject({
    shouldShowBanner: isShown,
    shouldShowList: isShown,
    shouldPlaySound: isShown,
  });
});
