import { lateImports } from '#/base/lateImports';
import { dispatch } from '#/base/store';
import { AccountActions } from '#/profiles/account/actions';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import type { AuthenticationFlowConfig } from '#/session/authentication/types';
import type { SessionTokens } from '#/session/types';
import { AdobeProviderFlowTypes } from '#/session/vocabulary';
import { getProviderByName } from './getProviders';

type TvProviderSettings = Pick<
  AuthenticationFlowConfig,
  'adobeProviderFlowType' | 'adobeProviderMandatory'
>;

/** Sign-in flow config for the realm's TV-provider sign-in; undefined if it has none. */
export function getAdobeProviderAuthflowConfig(): TvProviderSettings | undefined {
  const provider = getProviderByName(AuthenticationProviderNames.ADOBE_DCR);
  if (!provider) return undefined;
  return provider.mandatory
    ? { adobeProviderFlowType: AdobeProviderFlowTypes.PROMPT, adobeProviderMandatory: true }
    : { adobeProviderMandatory: false };
}

/** After sign-in: stores the linked accounts and schedules the TV-provider prompt if needed. */
export function setAdobeNavigationStates(
  config: AuthenticationFlowConfig,
  { linkedAccounts = [] }: SessionTokens,
): void {
  if (linkedAccounts.length > 0) dispatch(AccountActions.setLinkedAccounts(linkedAccounts));
  if (config.adobeProviderFlowType !== AdobeProviderFlowTypes.PROMPT) return;
  const hasTvProvider = linkedAccounts.some(
    account => account.provider === AuthenticationProviderNames.ADOBE_DCR,
  );
  if (config.adobeProviderMandatory || hasTvProvider) {
    lateImports.NavigationState.setShouldShowAdobeProviderPrompt(true);
  }
}
