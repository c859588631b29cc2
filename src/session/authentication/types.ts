import type { AuthenticationField, CountryRecord, DropdownOption } from '#/session/fields/types';
import type { Partition } from '#/session/partitions/types';
import type { AuthenticationProvider, SessionTokens, SessionUser } from '#/session/types';
import type {
  AdobeProviderFlowTypes,
  AuthenticationStepPaginationPosition,
  AuthenticationStepType,
  FlowId,
} from '#/session/vocabulary';

/** One question of the consent prompt. */
export interface ConsentPromptField {
  fieldName: string;
  /** "BINARY_CHOICE" is a yes or no; every other type is text. */
  fieldType?: string;
  text?: string;
  label?: string;
  required?: boolean;
  defaultValue?: string;
}

export interface ConsentValue extends ConsentPromptField {
  value: boolean;
}

export interface ConsentAnswer {
  answer: boolean;
  promptField: string;
}

export interface ConsentPrompt {
  fields?: ConsentPromptField[];
  outsideAllowedTerritories?: boolean;
  usingVpnOnDisallowingRealm?: boolean;
}

/** The features of a flow; a missing flag counts as off. */
export interface AuthenticationFlowConfig {
  providerName?: string;
  guestsAllowed?: boolean;
  withConsent?: boolean;
  consentFields?: ConsentPromptField[];
  withPartitionsSteps?: boolean;
  withProviderFields?: boolean;
  withUserProfileCreation?: boolean;
  withAccountLinking?: boolean;
  extraFields?: AuthenticationField[];
  adobeProviderFlowType?: AdobeProviderFlowTypes;
  adobeProviderMandatory?: boolean;
}

export interface AuthenticationStep {
  type: AuthenticationStepType;
  stepPaginationPosition: AuthenticationStepPaginationPosition;
  /** Partition steps only. */
  partition?: Partition;
  /** Form steps only: keys of the flow's fields, in display order. */
  fields?: string[];
}

/** An active sign-in flow. */
export interface AuthenticationFlowRecord {
  flowId: FlowId;
  provider: AuthenticationProvider;
  config: AuthenticationFlowConfig;
  steps: AuthenticationStep[];
  fields: Record<string, AuthenticationField>;
  /** Selected option values by partition mapping key. */
  partitions: Record<string, string[]>;
  isSubmitting: boolean;
}

export interface CreateFlowRequest {
  flowId: FlowId;
  provider: AuthenticationProvider;
  config: AuthenticationFlowConfig;
  genderOptions?: DropdownOption[];
}

export interface FlowSubmission {
  flowId: FlowId;
  onSubmit: () => unknown;
}

export interface ConsentSubmission {
  values: ConsentValue[];
  onSubmit: () => unknown;
}

export type StepUpdate =
  | { flowId: FlowId; step: 'fields'; data: Record<string, AuthenticationField> }
  | { flowId: FlowId; step: 'partitions'; data: Record<string, string[]> };

export interface CountryList {
  countries: CountryRecord[];
  defaultCountry?: CountryRecord;
}

export interface SessionRecord {
  tokens: SessionTokens;
  user?: SessionUser;
}

export interface AuthenticationState {
  flows: Partial<Record<FlowId, AuthenticationFlowRecord>>;
  countries: {
    data: CountryRecord[];
    defaultCountry?: CountryRecord;
    isFetching: boolean;
    error?: unknown;
  };
  consentLabels: Omit<ConsentPrompt, 'fields'> & {
    data: ConsentPromptField[] | null;
    values: ConsentValue[];
    isFetching: boolean;
    error?: unknown;
  };
  providers: { data: AuthenticationProvider[]; isFetching: boolean; error?: unknown };
  session: SessionRecord;
}
