import { LogoutEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import type { Subscription } from '#/lib/Subscription';
import { socialSignIn } from '#/platform/socialSignIn';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { decode } from '#/session/decode';

/** Signs the user out when they revoke their Sign in with Apple credential. */
export class AppleRevokeListener {
  static listener: Subscription | undefined;

  static setListener(authorisationToken: string | null | undefined): void {
    AppleRevokeListener.removeListener();
    if (!authorisationToken || !socialSignIn.apple) return;
    if (decode(authorisationToken)?.apr !== AuthenticationProviderNames.APPLE) return;
    AppleRevokeListener.listener = socialSignIn.apple.onRevoked(() => {
      void lateImports.session.logout(LogoutEvents.THIRD_PARTY);
    });
  }

  static removeListener(): void {
    AppleRevokeListener.listener?.remove();
    AppleRevokeListener.listener = undefined;
  }
}
