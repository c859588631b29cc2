/*
 * Runs the sign-ins that take place on a web page instead of in a native screen. A table maps the
 * screen id to a provider and to the property that holds its client name. From these a URL is
 * built that carries a deep link to return to, and it opens in the in-app browser or, without one,
 * in the system browser. The in-app browser hands the response back as a result, which is then
 * opened as a link.
 */
import { ConsentManager } from '#/analytics/ConsentManager';
import { lateImports } from '#/base/lateImports';
import { store } from '#/base/store';
import { Screens } from '#/navigation/Screens';
import { authBrowser } from '#/platform/authBrowser';
import { links } from '#/platform/links';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationProviderNames as Names } from '#/realm/vocabulary';
import { AuthenticationSelectors } from './authentication/selectors';
import type { AuthScreenProps } from './navigation';
import { WebAuthProviderName } from './providers/WebAuthProviderName';

type WebProviderName = keyof typeof WebAuthProviderName;

/** The providers whose sign-in runs in a web page. */
export function isWebAuthProvider(name: string | undefined): name is WebProviderName {
  // Looks at own keys only, so an inherited name such as 'toString' doesn't pass for a provider.
  return name !== undefined && Object.hasOwn(WebAuthProviderName, name);
}

interface WebScreen {
  providerName: WebProviderName;
  clientName: 'clientName' | 'clientId' | 'openIdClientName';
  isRegister?: boolean;
}

const GENERIC_OAUTH = { providerName: Names.GENERIC_OAUTH, clientName: 'clientName' } as const;
const GIGYA = { providerName: Names.GIGYA, clientName: 'clientId' } as const;
const OPEN_ID = { providerName: Names.OPEN_ID, clientName: 'openIdClientName' } as const;

/**
 * The login entries leave isRegister unset, so the caller's flag still counts for them; the
 * register entries sign up whatever the caller passes.
 */
const WEB_SCREENS: Record<string, WebScreen> = {
  [Screens.LOGIN_GENERIC_OAUTH]: GENERIC_OAUTH,
  [Screens.REGISTER_GENERIC_OAUTH]: { ...GENERIC_OAUTH, isRegister: true },
  [Screens.LOGIN_GIGYA]: GIGYA,
  [Screens.REGISTER_GIGYA]: { ...GIGYA, isRegister: true },
  [Screens.LOGIN_OPEN_ID]: OPEN_ID,
  [Screens.REGISTER_OPEN_ID]: { ...OPEN_ID, isRegister: true },
};

/** Opens the web page for a sign-in that has no native screen; returns false if it has one. */
export function opensWebSignIn(screen: string, { provider, isRegister }: AuthScreenProps): boolean {
  const webScreen = WEB_SCREENS[screen];
  if (!webScreen) return false;
  const { providerName, clientName } = webScreen;
  // Not awaited: the caller learns at once that no native screen is needed, and a later failure
  // appears as an alert. The result is true even if the call returns early, for instance without a
  // client name.
  openWebAuthProviderLink(
    providerName,
    provider?.[clientName],
    webScreen.isRegister || isRegister,
  ).catch(error => lateImports.alerts.callErrorAlert(error, 'socialAuthentication'));
  return true;
}

/**
 * Opens the realm's web sign-in page. It redirects back with a deep link that carries the
 * authorisation code.
 */
export async function openWebAuthProviderLink(
  providerName: string,
  clientName: string | undefined,
  isRegister = false,
): Promise<void> {
  // Comes before the checks, so it happens even if this call then opens nothing.
  authBrowser.close();
  const services = DependencyManager.getInstance();
  const scheme = services?.appSettings.deepLinkUrlPrefix;
  if (!isWebAuthProvider(providerName) || !clientName || !scheme) return;

  const path = `login/${WebAuthProviderName[providerName]}/${clientName}`;
  const redirectUrl = `${scheme}://${path}`;
  const userId = AuthenticationSelectors.getSessionUser(store.getState())?.sub;
  // URLSearchParams encodes the values, so a whole URL fits into redirect_url. Without a signed-in
  // user the spread adds nothing and exid is absent.
  const query = new URLSearchParams({
    authentication_provider_name: providerName,
    bundle_id: scheme,
    ...(userId && { exid: userId }),
    redirect_url: redirectUrl,
    type: isRegister ? 'signup' : 'login',
    use_token_exchange: String(providerName === Names.GIGYA),
  });
  const url = `https://${services.preferredDomain}/${path}?${query}`;

  // This branch opens the URL without the consent step and has no response to forward, as
  // links.open doesn't hand one back here.
  if (!(await authBrowser.isAvailable())) {
    await links.open(url);
    return;
  }
  const returned = await authBrowser.open(
    await ConsentManager.transformUrlWithConsent(url),
    redirectUrl,
  );
  if (returned) await links.open(returned);
}
