import { LoggerService } from '#/base/logging/LoggerService';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DynamicModules } from './DynamicModules';

const isEnabled = () => SupportedFeatures.static.enableMedalliaDigitalInApp;

/** Shows the third-party feedback form. */
export class MedalliaDigitalService {
  static isInitialized = false;
  /** The in-flight initialization, shared by all callers. */
  static initializationPromise: Promise<void> | undefined;

  static getConfig(): { formId?: string; token?: string } {
    const settings = DependencyManager.getInstance()?.appSettings;
    return {
      formId: settings?.medalliaDigitalInAppFormId,
      token: settings?.medalliaDigitalInAppSdkToken,
    };
  }

  static init(): void {
    MedalliaDigitalService.initialize().catch((payload: unknown) =>
      LoggerService.logError({ message: 'MedalliaDigital: Startup initialization error', payload }),
    );
  }

  /** A failed initialization is retried on the next call. */
  static async initialize(): Promise<void> {
    if (!isEnabled() || MedalliaDigitalService.isInitialized) return;
    MedalliaDigitalService.initializationPromise ??= MedalliaDigitalService.#start().finally(() => {
      MedalliaDigitalService.initializationPromise = undefined;
    });
    await MedalliaDigitalService.initializationPromise;
  }

  static async #start(): Promise<void> {
    const { token } = MedalliaDigitalService.getConfig();
    if (!token) {
      LoggerService.logError({
        message: 'MedalliaDigital: Startup initialization skipped because config is missing',
      });
      return;
    }
    const sdk = await DynamicModules.loadMedalliaDigital();
    if (!sdk) return;
    await sdk.initialize(token);
    MedalliaDigitalService.isInitialized = true;
  }

  /** Returns false when there is no form to show. */
  static async showFeedbackForm(): Promise<boolean> {
    if (!isEnabled()) return false;
    const { formId, token } = MedalliaDigitalService.getConfig();
    if (!formId || !token) {
      LoggerService.logError({
        message: 'MedalliaDigital: Form display skipped because config is missing',
      });
      return false;
    }
    await MedalliaDigitalService.initialize();
    const sdk = await DynamicModules.loadMedalliaDigital();
    if (!sdk) return false;
    await sdk.showForm(formId);
    return true;
  }
}
