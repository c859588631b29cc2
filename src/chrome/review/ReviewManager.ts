import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { ReviewEvents } from '#/analytics/events';
import { Environment } from '#/base/buildConfig';
import { getEnvironment } from '#/base/environment';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { formatInLanguage } from '#/labels/dates/appDates';
import { addMonths } from '#/labels/dates/dateLibrary';
import { DATE_FORMATS } from '#/labels/dates/formats';
import { isFree } from '#/navigation/whenFree';
import { storeReview } from '#/platform/storeReview';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

interface Limits {
  /** Score that triggers the prompt. */
  maxScore: number;
  /** Maximum points counted per day. */
  maxDayScore: number;
}

const LIMITS: Record<Environment, Limits> = {
  [Environment.DEVELOPMENT]: { maxScore: 5, maxDayScore: 5 },
  [Environment.E2E]: { maxScore: 5, maxDayScore: 10 },
  [Environment.STAGING]: { maxScore: 10, maxDayScore: 10 },
  [Environment.PRODUCTION]: { maxScore: 100, maxDayScore: 50 },
};
const { maxScore, maxDayScore } = LIMITS[getEnvironment()];

const MONTHS_SINCE_SHOWN = 1;
const MONTHS_SINCE_RATED = 3;

const {
  REVIEW_CURRENT_SCORE: SCORE,
  REVIEW_DAY_SCORE: DAY_SCORE,
  REVIEW_PREV_DAY: PREV_DAY,
  REVIEW_POPUP_LAST_SHOWN: LAST_SHOWN,
  REVIEW_POPUP_LAST_RATED: LAST_RATED,
} = StorageKeys;

function storage() {
  const service = DependencyManager.getInstance()?.storageService;
  if (!service) throw new Error('Points are counted before the device store is there');
  return service;
}

const read = async (key: string): Promise<number> => Number(await storage().get(key)) || 0;
const write = (key: string, value: number) => storage().set(key, JSON.stringify(value));
const remove = async (...keys: string[]) => {
  for (const key of keys) await storage().remove(key);
};

/** The start of the local day, in seconds. */
const getToday = () => Math.floor(new Date().setHours(0, 0, 0, 0) / 1000);

const hasPassed = (day: number, months: number) =>
  getToday() * 1000 >= addMonths(day * 1000, months);

/** Resets the daily score on a new day. */
async function readDayScore(): Promise<number> {
  const today = getToday();
  if ((await read(PREV_DAY)) === today) return read(DAY_SCORE);
  await remove(DAY_SCORE);
  await write(PREV_DAY, today);
  return 0;
}

async function countPoints(points: number): Promise<void> {
  if (!SupportedFeatures.dynamic.enableSmartReviews || !storeReview.isSupported) return;
  const score = await read(SCORE);
  const dayScore = await readDayScore();
  const counts = score < maxScore && dayScore < maxDayScore;
  const total = counts ? score + points : score;
  if (counts) {
    // Stored first, because showing the prompt resets the scores.
    await write(SCORE, total);
    await write(DAY_SCORE, dayScore + points);
  }
  if (total >= maxScore) await ReviewManager.showPopup();
}

/** Prompts for a rating, rarely, and only after the user has used the app for a while. */
export class ReviewManager {
  private static counting: Promise<void> = Promise.resolve();

  /** Calls are serialised so that none reads a stale score. */
  static addPoint(points = 1): Promise<void> {
    ReviewManager.counting = ReviewManager.counting
      .then(() => countPoints(points))
      .catch(payload => LoggerService.logError({ message: 'ReviewManager:addPoint', payload }));
    return ReviewManager.counting;
  }

  /** Never covers a video or another pop-up; the next screen retries. */
  static async showPopup(): Promise<void> {
    const isRecent = !hasPassed(await read(LAST_SHOWN), MONTHS_SINCE_SHOWN);
    if (isRecent || !hasPassed(await read(LAST_RATED), MONTHS_SINCE_RATED)) return;
    if (!isFree()) return;
    AnalyticsManager.track(ReviewEvents.POPUP_SHOWN);
    await write(LAST_RATED, getToday());
    await ReviewManager.rateWithoutStore();
    lateImports.overlays.showReviewPopUp();
  }

  /** Records that the user was prompted and resets the scores. */
  static async rateWithoutStore(): Promise<void> {
    await remove(SCORE, DAY_SCORE);
    await write(LAST_SHOWN, getToday());
  }

  static async rateToStore(): Promise<void> {
    const { ios, android } = DependencyManager.getRealmData()?.appSettings ?? {};
    const options = { appleId: ios?.appleId, googlePackageName: android?.id };
    if (await storeReview.rate(options)) AnalyticsManager.track(ReviewEvents.NATIVE_REVIEW_SHOWN);
  }

  static async getPrintableReviewManagerState(): Promise<string> {
    const day = `day: [${await read(DAY_SCORE)}/${maxDayScore}]`;
    const total = `total: [${await read(SCORE)}/${maxScore}]`;
    const lastShown = await read(LAST_SHOWN);
    const moment = lastShown && formatInLanguage(lastShown * 1000, DATE_FORMATS.EU_TIME_DATE);
    return `${day} - ${total}${moment ? `\n${moment}` : ''}`;
  }

  static resetShownAndRated(): Promise<void> {
    return remove(SCORE, DAY_SCORE, PREV_DAY, LAST_SHOWN, LAST_RATED);
  }

  /** The next point starts a new day. */
  static resetPrevDay(): Promise<void> {
    return remove(PREV_DAY);
  }
}
