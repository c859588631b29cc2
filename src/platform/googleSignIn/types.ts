export interface GoogleSignInSdk {
  GoogleSignin: {
    configure(options: { iosClientId?: string; webClientId?: string }): void;
    hasPlayServices(): Promise<boolean>;
    /** If the user cancels, rejects with an error whose `code` is `SIGN_IN_CANCELLED`. */
    signIn(): Promise<{ idToken?: string | null; user?: { id?: string } }>;
    /** Lets the next sign-in choose an account. */
    signOut(): Promise<unknown>;
    revokeAccess(): Promise<unknown>;
  };
  statusCodes: { SIGN_IN_CANCELLED: string };
}

export type LoadGoogleSignIn = () => Promise<GoogleSignInSdk | undefined>;
