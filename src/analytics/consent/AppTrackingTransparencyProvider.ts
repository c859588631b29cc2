/*
 * Adapts the system's tracking permission to the interface shared by the consent providers.
 * Calling init only stores the listener; askForConsent shows the prompt later and tells that
 * listener about a grant.
 */
import { isE2E } from '#/base/environment';
import { tracking } from '#/platform/tracking';
import { type ConsentChangeListener, ConsentChangeSource, type ConsentProvider } from './types';

/** The system's tracking permission. */
export class AppTrackingTransparencyProvider implements ConsentProvider {
  #onConsentValueChange: ConsentChangeListener | undefined;

  async init(onConsentValueChange: ConsentChangeListener): Promise<void> {
    this.#onConsentValueChange = onConsentValueChange;
  }

  async isTrackingEnabled(): Promise<boolean> {
    return (await tracking.getPermission()) === 'granted';
  }

  async askForConsent(): Promise<void> {
    if (isE2E() || (await this.isTrackingEnabled())) return;
    // Only a grant is announced: after a refusal isTrackingEnabled still gives false, as it did
    // before the prompt.
    if ((await tracking.requestPermission()) === 'granted') {
      this.#onConsentValueChange?.(ConsentChangeSource.APP_TRACKING_TRANSPARENCY);
    }
  }
}
