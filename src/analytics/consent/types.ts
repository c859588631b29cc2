/** Called when the user changes a consent choice. `source` is set when other modules must react. */
export type ConsentChangeListener = (source?: ConsentChangeSource) => void;

export const ConsentChangeSource = {
  APP_TRACKING_TRANSPARENCY: 'appTrackingTransparency',
} as const;
export type ConsentChangeSource = (typeof ConsentChangeSource)[keyof typeof ConsentChangeSource];

/** For an SDK without a script: a web view stays blank until it gets a non-empty one. */
export const EMPTY_CONSENT_SCRIPT = 'true;';

/** Consent strings sent to the ad server. */
export interface AdConsentStrings {
  tcString?: string;
  USPrivacy?: string;
}

/** A source of the user's tracking consent. */
export interface ConsentProvider {
  isTrackingEnabled(): Promise<boolean>;
  init?(onConsentValueChange: ConsentChangeListener): Promise<void>;
  askForConsent?(): unknown;
  showPrivacySettings?(): unknown;
  setLocale?(languageCode: string): Promise<void>;
  /** Script that injects the consent into a web view. */
  getWebViewInjectableParams?(): Promise<string>;
  /** One query parameter as key and value, or an empty array. */
  getQueryParamsForURLs?(): Promise<[key: string, value?: string] | []>;
  getConsentStringsForAds?(): Promise<AdConsentStrings | undefined>;
  /** Shows the explanation that precedes the system's ATT prompt. */
  showATTPrePrompt?(): Promise<void>;
}
