import { StorageKeys } from '#/base/StorageKeys';
import { AppSelectors } from '#/base/state/app/selectors';
import { dispatch, store } from '#/base/store';
import { callErrorAlert } from '#/components/alerts/alerts';
import { navigate } from '#/navigation/navigate';
import { showOverlay } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { AccountActions } from '#/profiles/account/actions';
import { AccountApi, type MissingInformation } from '#/profiles/account/api';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { createMissingInformationFlow } from '#/session/authentication/createFlow';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { showConsentPopup } from '#/session/consentPopup';
import { getMissingInfoMap } from '#/session/missingInformation';
import { PartitionsActions } from '#/session/partitions/actions';
import { PartitionsApi } from '#/session/partitions/api';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import { MissingInformationStatus } from '#/session/vocabulary';

/** The account details list the partitions too, so they are fetched even if no prompt follows. */
async function fetchPartitionsOnce(): Promise<void> {
  if (PartitionsSelectors.getState(store.getState()).hasFetched) return;
  try {
    dispatch(PartitionsActions.fetchPartitionsSuccess(await PartitionsApi.getPartitions({})));
  } catch (error) {
    dispatch(PartitionsActions.fetchPartitionsFailure(error));
  }
}

/** Prompts once for a partition, if the realm has partitions and the user has none. */
export async function showPartitionsPopUp(): Promise<void> {
  const state = store.getState();
  if (!SupportedFeatures.static.enablePartitions || AppSelectors.getIsAppLoading(state)) return;
  await fetchPartitionsOnce();
  const storage = DependencyManager.getInstance()?.storageService;
  if ((await storage?.get(StorageKeys.SEEN_PARTITION_SELECT)) === 'true') return;

  // The user may have signed out during the request.
  const user = AuthenticationSelectors.getSessionUser(store.getState());
  if (!user || user.gue) return;
  const hasPartitions = PartitionsSelectors.getPartitions(store.getState()).length > 0;
  if (hasPartitions && !Object.keys(user.rpd).length) showOverlay({ screen: Screens.PARTITIONS });
}

async function fetchMissingInformation(): Promise<MissingInformation | undefined> {
  const userId = AuthenticationSelectors.getSessionUser(store.getState())?.sub;
  if (!userId) return undefined;
  const statuses = await getMissingInfoMap();
  if (statuses[userId] !== MissingInformationStatus.MISSING) return undefined;
  return AccountApi.getMissingInformation('MOBILE');
}

function askForConsent(): Promise<void> {
  return new Promise(resolve => {
    showConsentPopup({
      onSubmit: () => {
        dispatch(AccountActions.updateMissingInformation()).catch(error =>
          callErrorAlert(error, 'missingInformation'),
        );
        resolve();
      },
      onClose: resolve,
    });
  });
}

/**
 * Prompts for missing account information: either a non-blocking form, or a consent-only pop-up
 * that blocks the following steps.
 */
export async function showMissingInformationPopUp(): Promise<void> {
  try {
    const missing = await fetchMissingInformation();
    if (!missing) return;
    createMissingInformationFlow(missing);
    const { signUpFields, consentFields } = missing;
    if (signUpFields?.length) {
      const isDismissable = !signUpFields.some(field => field.required);
      navigate({
        componentId: 'MISSING_INFO',
        screen: Screens.MISSING_INFORMATION,
        type: 'modal',
        passProps: { isDismissable },
      });
    } else if (consentFields?.length) await askForConsent();
  } catch {
    // The app starts without the information; the next launch prompts again.
  }
}
