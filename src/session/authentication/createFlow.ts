import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { AuthenticationFlowEvents } from '#/analytics/events';
import { dispatch, store } from '#/base/store';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { MissingInformation } from '#/profiles/account/api';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import {
  AuthenticationProviderNames,
  AvailabilityState,
  IPartitionStatus,
  ProfileFlow,
} from '#/realm/vocabulary';
import {
  getEmailField,
  getPasswordField,
  getRegisterPasswordConfirmField,
  getRegisterPasswordField,
} from '#/session/fields/credentialFields';
import { parseOptions } from '#/session/fields/dropdownOptions';
import { getAdobeProviderAuthflowConfig } from '#/session/providers/tvProviderPrompt';
import type { AuthenticationProvider } from '#/session/types';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationActions } from './actions';
import { AuthenticationSelectors } from './selectors';
import type { AuthenticationFlowConfig, CreateFlowRequest } from './types';

type FlowBuilder = () => Pick<CreateFlowRequest, 'config' | 'genderOptions'>;

const getSettings = () => DependencyManager.getRealmData()?.settings;
const getLoginFields = () => [getEmailField(), getPasswordField()];

function getSignUpConfig(): AuthenticationFlowConfig {
  return {
    guestsAllowed: SupportedFeatures.dynamic.enableGuests,
    withConsent: Boolean(getSettings()?.signUpWithConsent),
  };
}

function getRegisterConfig(): AuthenticationFlowConfig {
  return {
    ...getSignUpConfig(),
    withProviderFields: true,
    extraFields: [getEmailField(), getRegisterPasswordField(), getRegisterPasswordConfirmField()],
  };
}

const createIdLoginFlow: FlowBuilder = () => ({
  config: {
    ...getAdobeProviderAuthflowConfig(),
    withPartitionsSteps: false,
    extraFields: getLoginFields(),
  },
});

const createIdRegisterFlow: FlowBuilder = () => {
  const { optionalPartitionsStatus, partitionSettings } = getSettings() ?? {};
  return {
    config: {
      ...getAdobeProviderAuthflowConfig(),
      ...getRegisterConfig(),
      withPartitionsSteps:
        partitionSettings?.status === IPartitionStatus.PARTITIONED &&
        optionalPartitionsStatus === AvailabilityState.ENABLED,
      withUserProfileCreation:
        SupportedFeatures.dynamic.enableUserProfiles &&
        DependencyManager.getRealmData()?.profileConfiguration?.flow === ProfileFlow.CREATE_PROFILE,
    },
    genderOptions: parseOptions(getLabel(LABELS.genderOptions)),
  };
};

const createFirebaseIdRegisterFlow: FlowBuilder = () => ({
  config: { ...getRegisterConfig(), withAccountLinking: false },
});

/** The fields are the form of the account-linking screen. */
const createSocialLoginFlow: FlowBuilder = () => ({
  config: {
    ...getSignUpConfig(),
    withAccountLinking: SupportedFeatures.dynamic.enableAccountLinking,
    extraFields: getLoginFields(),
  },
});

const createFirebaseSocialLoginFlow: FlowBuilder = () => ({
  config: { ...getSignUpConfig(), withAccountLinking: false, extraFields: getLoginFields() },
});

const createPasswordResetFlow: FlowBuilder = () => ({ config: { extraFields: [getEmailField()] } });

const createWebBrowserFlow: FlowBuilder = () => ({
  config: { ...getSignUpConfig(), withAccountLinking: false, withConsent: false, extraFields: [] },
});

/** Web sign-ins have no flow record, and the missing-information flow is built from a response. */
const BUILDERS: Partial<Record<FlowId, FlowBuilder>> = {
  [FlowId.CORVANE_ID_LOGIN]: createIdLoginFlow,
  [FlowId.KELTO_ID_LOGIN]: createIdLoginFlow,
  [FlowId.FIREBASE_ID_LOGIN]: createIdLoginFlow,
  [FlowId.CORVANE_ID_REGISTER]: createIdRegisterFlow,
  [FlowId.FIREBASE_ID_REGISTER]: createFirebaseIdRegisterFlow,
  [FlowId.APPLE_ID]: createSocialLoginFlow,
  [FlowId.FACEBOOK]: createSocialLoginFlow,
  [FlowId.GOOGLE]: createSocialLoginFlow,
  [FlowId.FIREBASE_APPLE_ID]: createFirebaseSocialLoginFlow,
  [FlowId.FIREBASE_FACEBOOK]: createFirebaseSocialLoginFlow,
  [FlowId.FIREBASE_GOOGLE]: createFirebaseSocialLoginFlow,
  [FlowId.CORVANE_ID_PASSWORD_RESET]: createPasswordResetFlow,
  [FlowId.FIREBASE_ID_PASSWORD_RESET]: createPasswordResetFlow,
  [FlowId.GENERIC_OAUTH_REGISTER]: createWebBrowserFlow,
  [FlowId.GIGYA_REGISTER]: createWebBrowserFlow,
  [FlowId.OPEN_ID_CONNECT_REGISTER]: createWebBrowserFlow,
};

/** Every request has its own config object, which tells its record from an earlier one. */
function waitForRecord(flowId: FlowId, config: AuthenticationFlowConfig): Promise<void> {
  return new Promise(resolve => {
    const unsubscribe = store.subscribe(() => {
      if (AuthenticationSelectors.getFlowConfig(store.getState(), flowId) !== config) return;
      unsubscribe();
      resolve();
    });
  });
}

/**
 * Creates a flow, and resolves when its record is in the store. Throws synchronously if an argument
 * is missing.
 */
export function createFlow(
  provider: AuthenticationProvider | undefined,
  flowId: FlowId | undefined,
): Promise<void> {
  AnalyticsManager.track(AuthenticationFlowEvents.CREATE, { flowId });
  if (!provider || !flowId) {
    throw new Error(`createFlow: missing params [provider: ${provider?.name}, flowId: ${flowId}]`);
  }
  const built = BUILDERS[flowId]?.();
  if (!built) return Promise.resolve();
  const config = { ...built.config, providerName: provider.name };
  const stored = waitForRecord(flowId, config);
  dispatch(AuthenticationActions.createFlow({ ...built, flowId, provider, config }));
  return stored;
}

export function deleteFlow(flowId: FlowId): void {
  AnalyticsManager.track(AuthenticationFlowEvents.DELETE, { flowId });
  dispatch(AuthenticationActions.deleteFlow({ flowId }));
}

export function createMissingInformationFlow({
  signUpFields,
  consentFields,
}: MissingInformation): void {
  const flowId = FlowId.MISSING_INFORMATION;
  const { ID } = AuthenticationProviderNames;
  // A consent-only prompt leaves its record behind, and the form must not start from that one.
  dispatch(AuthenticationActions.deleteFlow({ flowId }));
  dispatch(
    AuthenticationActions.createFlow({
      flowId,
      provider: { name: ID, fields: signUpFields },
      config: {
        consentFields,
        providerName: ID,
        withProviderFields: true,
        withConsent: Boolean(consentFields?.length),
      },
    }),
  );
}
