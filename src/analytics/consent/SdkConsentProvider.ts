import { LoggerService } from '#/base/logging/LoggerService';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import { LanguageSelectors } from '#/labels/language/selectors';
import type { ConsentChangeListener, ConsentProvider } from './types';

export const splitIds = (list = ''): string[] =>
  list
    .split(',')
    .map(id => id.trim())
    .filter(Boolean);

/** A consent management platform. Until its SDK is set up, it denies tracking and shows nothing. */
export abstract class SdkConsentProvider implements ConsentProvider {
  isSetupCompleted = false;
  /** Prefixes the log messages. */
  protected abstract readonly name: string;

  async init(onConsentValueChange: ConsentChangeListener): Promise<void> {
    const state = store.getState();
    if (this.isSetupCompleted || ConnectionStateSelector.getIsOffline(state)) return;
    try {
      if (!(await this.startSdk(LanguageSelectors.getLanguagePrefix(state)))) return;
      // Drops the SDK's arguments, which would be mistaken for the source of the change.
      this.addListeners(() => onConsentValueChange());
      // Last: a provider that would miss a withdrawal must not report consent.
      this.isSetupCompleted = true;
    } catch (payload) {
      if (this.isExpectedError(payload)) return;
      LoggerService.logError({ message: `${this.name}: Initialization error`, payload });
    }
  }

  async isTrackingEnabled(): Promise<boolean> {
    return this.#isReadyFor('isTrackingEnabled') && this.hasConsent();
  }

  async askForConsent(): Promise<void> {
    if (this.#isReadyFor('askForConsent')) await this.showNoticeIfDue();
  }

  async showPrivacySettings(): Promise<void> {
    if (this.#isReadyFor('showPrivacySettings')) await this.showPreferences();
  }

  /** Resolves to false if the realm's settings are incomplete. */
  protected abstract startSdk(languageCode: string): Promise<boolean>;
  protected abstract addListeners(onChange: () => void): void;
  protected abstract hasConsent(): Promise<boolean>;
  protected abstract showNoticeIfDue(): Promise<void>;
  protected abstract showPreferences(): Promise<void>;

  protected isExpectedError(_error: unknown): boolean {
    return false;
  }

  #isReadyFor(method: string): boolean {
    if (!this.isSetupCompleted) {
      LoggerService.addBreadcrumb({ message: `${this.name}:${method}: init was not completed` });
    }
    return this.isSetupCompleted;
  }
}
