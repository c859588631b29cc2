import { requireOptionalNativeModule } from 'expo';
import type { Subscription } from '#/lib/Subscription';
import type { AppleCredential, AppleWebSignIn, SocialSignIn } from './types';

/** The iOS native module; builds without it have no Sign in with Apple. */
interface AppleModule {
  signIn(scopes: string[]): Promise<AppleCredential & { user: string }>;
  isAuthorized(user: string): Promise<boolean>;
  addListener(event: 'revoked', listener: () => void): Subscription;
}

const apple = requireOptionalNativeModule<AppleModule>('AppleSignIn');
const appleWeb = requireOptionalNativeModule<AppleWebSignIn>('AppleWebSignIn');

export const socialSignIn: SocialSignIn = {
  apple: apple
    ? {
        signIn: () => apple.signIn(['email', 'fullName']),
        isAuthorized: user => apple.isAuthorized(user),
        onRevoked: listener => apple.addListener('revoked', listener),
      }
    : undefined,
  appleWeb: appleWeb ?? undefined,
};
