import type { StoreReview } from './types';

/** A page is in no store. */
export const storeReview: StoreReview = { rate: async () => false };
