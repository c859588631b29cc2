/** The segments that the signed-in user belongs to, for whoever wants to tell users apart. */
export class UserSegmentManager {
  static readonly segments: Record<string, readonly string[]> = {};

  static setUserSegment(key: string, values: readonly string[]): void {
    UserSegmentManager.segments[key] = values;
  }
}
