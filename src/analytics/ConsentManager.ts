import { unbuilt } from '#/app/unbuilt';

/** The tracking consent of the realm's consent services. */
export class ConsentManager {
  static async init(): Promise<void> {
    unbuilt('init');
  }
  static async startAnalyticsTracking(): Promise<void> {
    unbuilt('startAnalyticsTracking');
  }
  static async askForConsent(): Promise<void> {
    unbuilt('askForConsent');
  }
  static async isTrackingEnabled(): Promise<boolean> {
    return unbuilt('isTrackingEnabled');
  }
  static setLocale(_locale: string): void {
    unbuilt('setLocale');
  }
  static setPrivacySettingsMenuItem(): void {
    unbuilt('setPrivacySettingsMenuItem');
  }
  static async transformUrlWithConsent(_url: string): Promise<string> {
    return unbuilt('transformUrlWithConsent');
  }
}
