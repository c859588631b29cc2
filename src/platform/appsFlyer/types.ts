export type AppsFlyerSdk = Pick<
  typeof import('react-native-appsflyer').default,
  | 'initSdk'
  | 'logEvent'
  | 'onDeepLink'
  | 'setCustomerUserId'
  | 'setOneLinkCustomDomains'
  | 'stop'
  | 'updateServerUninstallToken'
>;

export type LoadAppsFlyer = () => Promise<AppsFlyerSdk | undefined>;
