/** The signed-in user's segments, for code that targets groups of users. */
export class UserSegmentManager {
  static readonly segments: Record<string, readonly string[]> = {};

  static clear(): void {
    for (const key of Object.keys(UserSegmentManager.segments)) {
      delete UserSegmentManager.segments[key];
    }
  }

  static setUserSegment(key: string, values: readonly string[]): void {
    UserSegmentManager.segments[key] = values;
  }
}
