/** Says that the viewer changed a choice; the source is named when others must react to it. */
export type ConsentChangeListener = (source?: ConsentChangeSource) => void;

export const ConsentChangeSource = {
  APP_TRACKING_TRANSPARENCY: 'appTrackingTransparency',
} as const;
export type ConsentChangeSource = (typeof ConsentChangeSource)[keyof typeof ConsentChangeSource];

/** The consent strings that travel to the ad server. */
export interface AdConsentStrings {
  tcString?: string;
  USPrivacy?: string;
}

/** One source of the viewer's tracking consent. */
export interface ConsentProvider {
  isTrackingEnabled(): Promise<boolean>;
  init?(onConsentValueChange: ConsentChangeListener): Promise<void>;
  askForConsent?(): unknown;
  showPrivacySettings?(): unknown;
  setLocale?(languageCode: string): Promise<void>;
  /** Script that hands the consent to a web page. */
  getWebViewInjectableParams?(): Promise<string>;
  /** One key and value for an address, or nothing. */
  getQueryParamsForURLs?(): Promise<[key: string, value?: string] | []>;
  getConsentStringsForAds?(): Promise<AdConsentStrings | undefined>;
  /** The explanation that stands before the system's own question. */
  showATTPrePrompt?(): Promise<void>;
}
