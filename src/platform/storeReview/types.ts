export interface RatingOptions {
  appleId?: string;
  googlePackageName?: string;
}

export interface StoreReview {
  /** Asks for a rating inside the application, else on its store page; false when neither came up. */
  rate(options: RatingOptions): Promise<boolean>;
}
