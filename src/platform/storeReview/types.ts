/** The app's id in each store. */
export interface StoreIds {
  appleId?: string;
  googlePackageName?: string;
}

export interface StoreReview {
  isSupported: boolean;
  /** Shows the in-app rating prompt, or else the store listing; false if neither opened. */
  rate(ids: StoreIds): Promise<boolean>;
}
