import { getCalendars } from 'expo-localization';
import { dispatch } from '#/base/store';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { appState } from '#/platform/appState';
import { updates } from '#/platform/updates';
import { VideoActions } from '#/player/video/actions';
import { setupTestSession } from '#/testing/setupTestSession';
import { ignoreEarlierLinks, restartInNewTimezone } from './restartInNewTimezone';

jest.mock('#/platform/notifications', () => ({ notifications: {} }));
jest.mock('expo-localization', () => {
  const calendar = { timeZone: 'Europe/Berlin' };
  return { getCalendars: () => [calendar], getLocales: () => [] };
});

it('restarts after a flight, but not over a video or a link, and opens no link again', async () => {
  setupTestSession();
  const listenToAppState = jest.spyOn(appState, 'addListener');
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  const travel = async (timezone: string) => {
    Object.assign(getCalendars()[0], { timeZone: timezone });
    await restartInNewTimezone();
    return restart.mock.calls.splice(0).length;
  };
  await expect(travel('Europe/Berlin')).resolves.toBe(0);
  await expect(travel('Europe/Paris')).resolves.toBe(0);
  dispatch(VideoActions.setCurrentVideo({ id: 1 } as never));
  await expect(travel('Asia/Tokyo')).resolves.toBe(0);
  dispatch(VideoActions.resetCurrentVideo());
  DeepLinkManager.createListener();
  DeepLinkManager.handleLink('vantor://schedule');
  await expect(travel('Asia/Tokyo')).resolves.toBe(0);
  for (const [listener] of listenToAppState.mock.calls) listener('background');
  await expect(travel('Asia/Tokyo')).resolves.toBe(1);

  const opensLaunchUrl = async () => {
    DeepLinkManager.isInitialUrlConsumed = false;
    await ignoreEarlierLinks();
    return !DeepLinkManager.isInitialUrlConsumed;
  };
  await expect(opensLaunchUrl()).resolves.toBe(false);
  await expect(opensLaunchUrl()).resolves.toBe(true);
});
