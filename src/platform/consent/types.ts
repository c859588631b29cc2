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
  /** 1 means that consent was given. */
  getConsentStatusForCategory(id: string): Promise<number>;
  setBroadcastAllowedValues(ids: string[]): void;
  listenForConsentChanges(id: string, listener: () => void): unknown;
  getOTConsentJSForWebView(): Promise<string>;
}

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
    getCurrentUserStatus(): Promise<{
      purposes?: Record<string, { enabled: boolean }>;
      consent_string?: string;
    }>;
  };
  EventType: { CONSENT_CHANGED: string };
}

/** The consentmanager SDK. */
export interface CmSdk {
  setUrlConfig(config: { id: string; domain: string; language: string; appName: string }): unknown;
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
  getUserStatus(): Promise<{ purposes?: Record<string, string>; tcf?: string }>;
}
