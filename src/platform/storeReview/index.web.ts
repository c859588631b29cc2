import type { StoreReview } from './types';

/** Web has no store listing. */
export const storeReview: StoreReview = { isSupported: false, rate: async () => false };
