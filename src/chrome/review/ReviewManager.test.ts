import { lateImports } from '#/base/lateImports';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { storeReview } from '#/platform/storeReview';
import { VideoActions } from '#/player/video/actions';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestSession } from '#/testing/setupTestSession';
import { ReviewManager } from './ReviewManager';

// Production limits: 100 points in total, 50 per day.
jest.mock('#/base/environment', () => ({
  ...jest.requireActual('#/base/environment'),
  getEnvironment: () => 'production',
}));

function open() {
  const test = setupTestSession();
  dispatch(AppActions.update({ showSplashRoot: false, showSplashOverlay: false }));
  const showReviewPopUp = jest.fn();
  Object.assign(lateImports, { overlays: { showReviewPopUp } });
  SupportedFeatures.updateConfig({ enableSmartReviews: true });
  return { ...test, showReviewPopUp };
}

async function useOn(date: string, screens: number) {
  jest.setSystemTime(new Date(`${date}T12:00:00`));
  await Promise.all(Array.from({ length: screens }, () => ReviewManager.addPoint()));
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'nextTick'] }));
afterEach(() => jest.useRealTimers());

it('prompts returning users, then not again for three months', async () => {
  const { showReviewPopUp, tracked } = open();
  await useOn('2031-01-30', 150);
  expect(await ReviewManager.getPrintableReviewManagerState()).toBe(
    'day: [50/50] - total: [50/100]',
  );
  await useOn('2031-01-31', 50);
  expect(showReviewPopUp).toHaveBeenCalledTimes(1);
  expect(tracked).toHaveBeenCalledWith('review.popup.shown');
  const state = await ReviewManager.getPrintableReviewManagerState();
  expect(state).toBe('day: [0/50] - total: [0/100]\n00:00, 31/01/31');

  await useOn('2031-02-01', 50);
  await useOn('2031-02-02', 50);
  // In a shorter month the cooldown ends on the last day.
  await useOn('2031-04-29', 1);
  expect(showReviewPopUp).toHaveBeenCalledTimes(1);
  await useOn('2031-04-30', 1);
  expect(showReviewPopUp).toHaveBeenCalledTimes(2);
});

it('defers the prompt during a video until the next screen', async () => {
  const { showReviewPopUp } = open();
  await useOn('2031-01-30', 50);
  dispatch(VideoActions.setCurrentVideo({ id: 42, type: 'VOD', sessionId: 1, time: 1 }));
  await useOn('2031-01-31', 50);
  expect(showReviewPopUp).not.toHaveBeenCalled();
  dispatch(VideoActions.resetCurrentVideo());
  await useOn('2031-01-31', 1);
  expect(showReviewPopUp).toHaveBeenCalledTimes(1);
});

it('counts no points when the realm disables review prompts', async () => {
  const { storage } = open();
  SupportedFeatures.updateConfig({ enableSmartReviews: false });
  await useOn('2031-01-30', 2);
  expect(await storage.get(StorageKeys.REVIEW_PREV_DAY)).toBeNull();
});

it('tracks the native review only if the store showed it', async () => {
  const { realmService, tracked } = open();
  realmService.data.appSettings = { ios: { appleId: '1' }, android: { id: 'club.app' } };
  const rate = jest.spyOn(storeReview, 'rate').mockResolvedValue(false);
  await ReviewManager.rateToStore();
  expect(rate).toHaveBeenCalledWith({ appleId: '1', googlePackageName: 'club.app' });
  expect(tracked).not.toHaveBeenCalled();
  rate.mockResolvedValue(true);
  await ReviewManager.rateToStore();
  expect(tracked).toHaveBeenCalledWith('review.native.shown');
});
