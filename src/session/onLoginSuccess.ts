import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
import { WatchlistActions } from '#/lists/watchlist/actions';
import { ViewActions } from '#/pages/view/actions';
import { AccountActions } from '#/profiles/account/actions';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from './AuthenticationManager';
import type { AuthenticationFlowConfig } from './authentication/types';
import { decodeUser } from './decode';
import { deviceStore } from './deviceStore';
import { init } from './init';
import { rememberAccount } from './knownAccounts';
import { setAdobeNavigationStates } from './providers/tvProviderPrompt';
import { AppleRevokeListener } from './social/AppleRevokeListener';
import type { SessionTokens } from './types';
import { MissingInformationStatus } from './vocabulary';

export interface SignInSuccess {
  tokens: SessionTokens;
  /** The account just used; remembered on this device. */
  accountIdentifier?: string;
  /** The config of the sign-in flow, if any. */
  config?: AuthenticationFlowConfig;
  /** Reload the start-up data for the new user. */
  shouldInit?: boolean;
  /** Without `shouldInit`: load only the menus. */
  shouldFetchMenu?: boolean;
  shouldFetchAccountInformation?: boolean;
  /** Show the splash overlay until the app is ready for the new user. */
  shouldShowSplashOverlay?: boolean;
  shouldShowUserProfilesSelector?: boolean;
}

/** The last step of every sign-in: stores the tokens and loads the new user's data. */
export async function onLoginSuccess(success: SignInSuccess): Promise<void> {
  if (!success.tokens.authorisationToken) return;
  if (!success.shouldShowSplashOverlay) return startSession(success);

  await lateImports.overlays.showSplashScreen({ animateIn: true, animateOut: true });
  dispatch(AppActions.update({ isLoggingIn: true }));
  try {
    await startSession(success);
  } finally {
    // The splash stays up while this is set, so clear it after a failure too.
    dispatch(AppActions.update({ isLoggingIn: false }));
  }
}

async function startSession(success: SignInSuccess): Promise<void> {
  const { accountIdentifier, shouldFetchAccountInformation = true } = success;
  const authorisationToken = await storeTokens(success);
  const user = decodeUser(authorisationToken);
  AppleRevokeListener.setListener(authorisationToken);
  await loadStartData(success);

  if (SupportedFeatures.dynamic.enableMyList) {
    dispatch(
      WatchlistActions.fetchContentBySystemDefinedTypeRequest({ systemDefinedType: 'FAVOURITES' }),
    );
  }
  lateImports.DownloadManager.start();
  dispatch(ViewActions.empty());
  if (accountIdentifier) await rememberAccount(accountIdentifier);
  if (shouldFetchAccountInformation && !user.gue) {
    dispatch(AccountActions.fetchAccountInformationRequest());
  }
  if (SupportedFeatures.dynamic.enableBatchdotcom && !user.gue && user.sub) {
    await BatchdotcomService.identify().catch(payload =>
      LoggerService.logError({ message: 'Batchdotcom: Identify failed on login', payload }),
    );
  }
}

/** Throws if the token is malformed, which `updateTokens` only logs. */
async function storeTokens({ tokens, config }: SignInSuccess): Promise<string> {
  // In a flow with consent, the user has just answered its questions.
  const missingInformationStatus = config?.withConsent
    ? MissingInformationStatus.NONE
    : tokens.missingInformationStatus;
  await AuthenticationManager.updateTokens({ ...tokens, missingInformationStatus });
  // After the purge of the previous user's data.
  if (config) setAdobeNavigationStates(config, tokens);
  if (config?.withUserProfileCreation)
    lateImports.NavigationState.setShouldShowUserProfileInit(true);

  const stored = await deviceStore().get(StorageKeys.AUTH_TOKEN);
  if (!stored || stored !== tokens.authorisationToken) throw new Error('tokensNotStored');
  return stored;
}

async function loadStartData(success: SignInSuccess): Promise<void> {
  const { shouldInit, shouldFetchMenu = true, shouldShowUserProfilesSelector = true } = success;
  if (shouldInit) {
    await init({ shouldUpdateLanguageAlignment: true, shouldShowUserProfilesSelector });
  } else if (shouldFetchMenu) {
    await dispatchFetchMenu(true);
  }
}
