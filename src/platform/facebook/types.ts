export interface FacebookSdk {
  LoginManager: {
    logInWithPermissions(permissions: string[]): Promise<{ isCancelled?: boolean } | undefined>;
    logOut(): void;
  };
  AccessToken: {
    getCurrentAccessToken(): Promise<{ accessToken: string; userID: string } | null>;
  };
  AppEventsLogger: {
    logEvent(name: string, parameters?: Record<string, string | number>): void;
    setUserID(id: string | null): void;
  };
}

export type LoadFacebook = () => Promise<FacebookSdk | undefined>;
