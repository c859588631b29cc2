import type { Subscription } from '#/lib/Subscription';

export interface AppleCredential {
  /** The authorisation code. */
  code?: string;
  identityToken?: string;
  /** The raw nonce, before hashing. */
  nonce?: string;
}

/** Native Sign in with Apple on iOS. */
export interface AppleSignIn {
  /** Requests the user's email and full name. */
  signIn(): Promise<AppleCredential & { user: string }>;
  isAuthorized(user: string): Promise<boolean>;
  onRevoked(listener: () => void): Subscription;
}

export interface AppleWebRequest {
  clientId?: string;
  redirectUrl?: string;
  nonce: string;
  state: string;
}

/** Sign in with Apple through an in-app web page, for non-Apple devices. */
export interface AppleWebSignIn {
  /** Requests the code, the identity token, and the user's name and email. */
  signIn(request: AppleWebRequest): Promise<AppleCredential & { state?: string }>;
}

/** Native sign-in providers; undefined where the device or build lacks one. */
export interface SocialSignIn {
  apple?: AppleSignIn;
  appleWeb?: AppleWebSignIn;
}
