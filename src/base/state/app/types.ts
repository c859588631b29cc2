/** App-wide flags. */
export interface AppState {
  dependencyManagerIsLoading: boolean;
  hasPrivacySettingsMenuItem: boolean;
  isApplicationModalVisible: boolean;
  isLoggingIn: boolean;
  isLoggingOut: boolean;
  isPipActive: boolean;
  isReloading: boolean;
  /** When the start-up data was fetched, in epoch milliseconds; null until then. */
  lastInitFetchedAt: number | null;
  showSplashOverlay: boolean;
  showSplashRoot: boolean;
}

export interface ReinitRequest {
  shouldShowUserProfilesSelector?: boolean;
  shouldUpdateLanguageAlignment?: boolean;
}
