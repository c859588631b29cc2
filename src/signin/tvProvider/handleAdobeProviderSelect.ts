import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch, store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { createThrottle } from '#/lib/createThrottle';
import { Observable } from '#/lib/Observable';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AdobeActions } from '#/session/adobe/actions';
import { AdobeApi } from '#/session/adobe/api';
import type { Mvpd } from '#/session/adobe/types';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { getProviderByName } from '#/session/providers/getProviders';
import type { AuthenticationProvider } from '#/session/types';

interface Selection {
  mvpd: Mvpd;
  componentId: string;
  mayRetry: boolean;
}

const THROTTLE_INTERVAL = 5000;

/** The id of the TV provider whose sign-in page is being prepared. */
export const pendingMvpdId = new Observable<string | undefined>(undefined);

const throttle = createThrottle<Selection>(selection => {
  select(selection).catch(payload =>
    LoggerService.logError({ message: 'Adobe:selectProvider', payload }),
  );
}, THROTTLE_INTERVAL);

/** Drops a selection that is still waiting for the throttle. */
export function cancelAdobeProviderSelect(): void {
  throttle.cancel();
  pendingMvpdId.set(undefined);
}

/** The stored client registration may have been revoked. Returns whether a new one was made. */
async function registerAgain(provider: AuthenticationProvider): Promise<boolean> {
  try {
    await dispatch(AdobeActions.clearAdobeDcrClientData());
    await dispatch(AdobeActions.registerAdobeDcrClient(provider));
    return true;
  } catch {
    return false;
  }
}

async function select({ componentId, mayRetry, mvpd }: Selection): Promise<void> {
  const provider = getProviderByName(AuthenticationProviderNames.ADOBE_DCR);
  if (!provider) throw new Error('Adobe: Missing DCR provider');
  // The user may leave, or open another provider's page, during any of the requests.
  const isListShown = () => getScreenPosition(componentId).isFront;
  pendingMvpdId.set(mvpd.id);
  try {
    const userId = AuthenticationSelectors.getSessionUser(store.getState())?.sub ?? '';
    const adobeUrl = await AdobeApi.getAdobeWebviewUrl(provider, mvpd.id, userId);
    cancelAdobeProviderSelect();
    if (!isListShown()) return;
    navigate({
      componentId,
      screen: Screens.LOGIN_ADOBE,
      type: 'modal',
      title: mvpd.displayName,
      passProps: { adobeUrl, mvpd: mvpd.id, provider, redirectUrl: provider.redirectUri },
    });
  } catch (error) {
    if (mayRetry && (await registerAgain(provider)) && isListShown()) {
      handleAdobeProviderSelect(mvpd, componentId, false);
      return;
    }
    pendingMvpdId.set(undefined);
    if (isListShown()) callErrorAlert(error, 'adobe');
  }
}

/** Opens a TV provider's sign-in page over the given screen. */
export function handleAdobeProviderSelect(mvpd: Mvpd, componentId: string, mayRetry = true): void {
  throttle.push({ mvpd, componentId, mayRetry });
}
