import { NavigationState } from '#/navigation/NavigationState';

/** Lets the app move on to its next root, without the link that was waiting for the sign-in. */
export function leaveProviderPrompt(): void {
  NavigationState.resetAppStartCb();
  NavigationState.setShouldShowAdobeProviderPrompt(false);
}
