/** Flags that concern the whole application. */
export interface AppState {
  dependencyManagerIsLoading: boolean;
  hasPrivacySettingsMenuItem: boolean;
  isApplicationModalVisible: boolean;
  isLoggingIn: boolean;
  isLoggingOut: boolean;
  isPipActive: boolean;
  isReloading: boolean;
  /** When the start-up data came, in milliseconds since the epoch; null while it is missing. */
  lastInitFetchedAt: number | null;
  showSplashOverlay: boolean;
  showSplashRoot: boolean;
}

export interface ReinitRequest {
  shouldShowUserProfilesSelector?: boolean;
  shouldUpdateLanguageAlignment?: boolean;
}
