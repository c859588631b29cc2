import type { Subscription } from '#/lib/Subscription';

export interface AppleCredential {
  /** The authorisation code. */
  code?: string;
  identityToken?: string;
  /** As it was sent, before any hashing. */
  nonce?: string;
}

/** Sign in with Apple as an iPhone offers it. */
export interface AppleSignIn {
  /** Asks for the user's e-mail address and full name. */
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

/** Sign in with Apple on a web page inside the application, for phones of other makers. */
export interface AppleWebSignIn {
  /** Asks for the code, the identity token, the user's name and e-mail address. */
  signIn(request: AppleWebRequest): Promise<AppleCredential & { state?: string }>;
}

/** The phone's own sign-in services; one that this device or build lacks is absent. */
export interface SocialSignIn {
  apple?: AppleSignIn;
  appleWeb?: AppleWebSignIn;
}
