/**
 * Modules that can't be imported directly, because the import would close a cycle or point from a
 * lower layer to a higher one. The composition root registers them at start-up.
 */
export interface LateImports {
  /** Cycle: the token manager tracks events, and analytics reads the tokens. */
  AuthenticationManager: typeof import('#/session/AuthenticationManager').AuthenticationManager;
  /** Cycle: the session owns the token manager, which signs out through the session. */
  session: typeof import('#/session/session').session;
  /** A sign-in starts the download manager, which is a feature above the session and imports it. */
  DownloadManager: typeof import('#/downloads/DownloadManager').DownloadManager;
  /** Cycle: the language thunks dispatch the actions that re-export them. */
  LanguageThunks: typeof import('#/labels/language/thunks').LanguageThunks;
  /** Cycle: the HTTP client reads the realm from `DependencyManager`, which builds the client. */
  createHttpService: typeof import('#/realm/http/createHttp').createHttpService;
  /** Cycle: `DependencyManager` logs, and the logger reads the realm's sampling rate. */
  getRealmData: typeof import('#/realm/DependencyManager').DependencyManager.getRealmData;
  /** Cycle: these selectors read content items, and the content selectors expose them as rows. */
  LiveEventSelectors: typeof import('#/flows/liveEvent/selectors').LiveEventSelectors;
  PopularSelectors: typeof import('#/flows/popular/selectors').PopularSelectors;
  SearchSelectors: typeof import('#/lists/search/selectors').SearchSelectors;

  // UI that the domain layer drives. It imports the domain layer in turn.
  alerts: typeof import('#/components/alerts/alerts');
  DeepLinkManager: typeof import('#/navigation/links/DeepLinkManager').DeepLinkManager;
  images: typeof import('#/theme/images/Images').Images;
  navigate: typeof import('#/navigation/navigate');
  NavigationState: typeof import('#/navigation/NavigationState').NavigationState;
  NavigationWrapper: typeof import('#/navigation/NavigationWrapper').NavigationWrapper;
  overlays: typeof import('#/navigation/overlays');
  presets: typeof import('#/navigation/presets');
  PushNotificationManager: typeof import('#/navigation/push/PushNotificationManager').PushNotificationManager;
  setDefaultNavigationOptions: typeof import('#/navigation/setDefaultNavigationOptions').setDefaultNavigationOptions;
  sheets: typeof import('#/components/sheets/questions');
}

export const lateImports = {} as LateImports;
