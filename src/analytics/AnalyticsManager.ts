import { unbuilt } from '#/app/unbuilt';
import type { SessionUser } from '#/session/types';

/** The one door through which the application reports usage. */
export class AnalyticsManager {
  static async init(_trackingAllowed: boolean): Promise<void> {
    unbuilt('init');
  }
  static track(_event: string, _data?: Record<string, unknown>): void {
    unbuilt('track');
  }
  static throttledTrack(_event: string, _data?: Record<string, unknown>): void {
    unbuilt('throttledTrack');
  }
  static setUser(_user?: SessionUser | null): void {
    unbuilt('setUser');
  }
  static unsetUser(): void {
    unbuilt('unsetUser');
  }
  static async determineUserType(): Promise<void> {
    unbuilt('determineUserType');
  }
}
