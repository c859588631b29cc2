/** What each store knows the application by. */
export interface StoreIds {
  appleId?: string;
  googlePackageName?: string;
}

export interface StoreReview {
  /** Asks for a rating inside the application, else on its store page; false when neither came up. */
  rate(ids: StoreIds): Promise<boolean>;
}
