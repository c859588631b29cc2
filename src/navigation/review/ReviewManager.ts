import { unbuilt } from '#/app/unbuilt';

export class ReviewManager {
  static async addPoint(_points = 1): Promise<void> {
    unbuilt('addPoint');
  }
  static async rateWithoutStore(): Promise<void> {
    unbuilt('rateWithoutStore');
  }
  static async rateToStore(): Promise<void> {
    unbuilt('rateToStore');
  }
  static async getPrintableReviewManagerState(): Promise<string> {
    return unbuilt('getPrintableReviewManagerState');
  }
  static async resetShownAndRated(): Promise<void> {
    unbuilt('resetShownAndRated');
  }
  static async resetPrevDay(): Promise<void> {
    unbuilt('resetPrevDay');
  }
}
