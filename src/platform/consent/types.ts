export const OTDevicePermission = { IDFA: 0 } as const;

export interface OneTrustSdk {
  startSDK(
    sourceUrl: string,
    domainId: string,
    language: string,
    params: object,
    autoShowBanner: boolean,
  ): Promise<unknown>;
  shouldShowBanner(): Promise<boolean>;
  showBannerUI(options: object): void;
  showPreferenceCenterUI(options: object): void;
  /** Shows the explanation that precedes a system prompt; resolves at once on Android. */
  showConsentUI(permission: typeof OTDevicePermission.IDFA): Promise<void>;
  /** 1 means that consent was given. */
  getConsentStatusForCategory(id: string): Promise<number>;
  setBroadcastAllowedValues(ids: string[]): void;
  listenForConsentChanges(id: string, listener: () => void): unknown;
  getOTConsentJSForWebView(): Promise<string | null>;
}

export type LoadOneTrust = () => Promise<OneTrustSdk | undefined>;

export interface DidomiSdk {
  module: {
    initializeWithParameters(parameters: {
      apiKey: string;
      noticeId?: string;
      languageCode: string;
    }): Promise<void>;
    shouldUserStatusBeCollected(): Promise<boolean>;
    setupUI(): Promise<void>;
    showPreferences(): Promise<void>;
    getJavaScriptForWebView(): Promise<string>;
    getQueryStringForWebView(): Promise<string>;
    addEventListener(type: string, listener: () => void): void;
    updateSelectedLanguage(language: string): Promise<void>;
    getCurrentUserStatus(): Promise<
      | {
          purposes?: Record<string, { enabled: boolean }>;
          consent_string?: string;
        }
      | undefined
    >;
  };
  EventType: { CONSENT_CHANGED?: string };
}

/** The consentmanager SDK. */
export interface CmSdk {
  setUrlConfig(config: { id: string; domain: string; language: string; appName?: string }): unknown;
  setWebViewConfig(config: {
    respectsSafeArea: boolean;
    allowsOrientationChanges: boolean;
  }): unknown;
  checkAndOpen(jumpToSettings: boolean): Promise<unknown>;
  forceOpen(jumpToSettings: boolean): Promise<unknown>;
  exportCMPInfo(): Promise<string>;
  addConsentListener(listener: () => void): unknown;
  addClickLinkListener(listener: (url: string) => void): unknown;
  addErrorListener(listener: (message: string) => void): unknown;
  getUserStatus(): Promise<{ purposes?: Record<string, string>; tcf?: string } | undefined>;
}
