import { createAction } from '#/base/createAction';
import type { AuthenticationProvider } from '#/session/types';
import type { FlowId } from '#/session/vocabulary';
import type {
  AuthenticationFlowConfig,
  AuthenticationFlowRecord,
  ConsentPrompt,
  ConsentSubmission,
  ConsentValue,
  CountryList,
  CreateFlowRequest,
  FlowSubmission,
  SessionRecord,
  StepUpdate,
} from './types';

export const AuthenticationActionTypes = {
  CREATE_FLOW: '[Authentication] CREATE_FLOW',
  CREATE_FLOW_SUCCESS: '[Authentication] CREATE_FLOW_SUCCESS',
  DELETE_FLOW: '[Authentication] DELETE_FLOW',
  PREPARE_FLOWS: '[Authentication] PREPARE_FLOWS',
  UPDATE_CONSENT_VALUES: '[Authentication] UPDATE_CONSENT_VALUES',
  UPDATE_STEP: '[Authentication] UPDATE_STEP',
  CONSENT_SUBMIT: '[Authentication] CONSENT_SUBMIT',
  SUBMIT: '[Authentication] SUBMIT',
  SUBMIT_DONE: '[Authentication] SUBMIT_DONE',
  FETCH_CONSENT_LABELS_REQUEST: '[Authentication] FETCH_CONSENT_LABELS_REQUEST',
  FETCH_CONSENT_LABELS_SUCCESS: '[Authentication] FETCH_CONSENT_LABELS_SUCCESS',
  FETCH_CONSENT_LABELS_FAILURE: '[Authentication] FETCH_CONSENT_LABELS_FAILURE',
  DELETE_CONSENT_LABELS: '[Authentication] DELETE_CONSENT_LABELS',
  FETCH_COUNTRY_LIST_REQUEST: '[Authentication] FETCH_COUNTRY_LIST_REQUEST',
  FETCH_COUNTRY_LIST_SUCCESS: '[Authentication] FETCH_COUNTRY_LIST_SUCCESS',
  FETCH_COUNTRY_LIST_FAILURE: '[Authentication] FETCH_COUNTRY_LIST_FAILURE',
  FETCH_PROVIDERS_REQUEST: '[Authentication] FETCH_PROVIDERS_REQUEST',
  FETCH_PROVIDERS_SUCCESS: '[Authentication] FETCH_PROVIDERS_SUCCESS',
  FETCH_PROVIDERS_FAILURE: '[Authentication] FETCH_PROVIDERS_FAILURE',
  UPDATE_SESSION: '[Authentication] UPDATE_SESSION',
} as const;

const Types = AuthenticationActionTypes;

/** The sign-in itself is a thunk: `authenticateWithFlow` in `thunks.ts`. */
export const AuthenticationActions = {
  createFlow: (request: CreateFlowRequest) => createAction(Types.CREATE_FLOW, request),
  createFlowSuccess: (flows: Partial<Record<FlowId, AuthenticationFlowRecord>>) =>
    createAction(Types.CREATE_FLOW_SUCCESS, flows),
  deleteFlow: (payload: { flowId: FlowId }) => createAction(Types.DELETE_FLOW, payload),
  prepareFlows: (payload: { provider: AuthenticationProvider; config: AuthenticationFlowConfig }) =>
    createAction(Types.PREPARE_FLOWS, payload),
  updateConsentValues: (values: ConsentValue[]) =>
    createAction(Types.UPDATE_CONSENT_VALUES, values),
  updateStep: (update: StepUpdate) => createAction(Types.UPDATE_STEP, update),
  consentSubmit: (submission: ConsentSubmission) => createAction(Types.CONSENT_SUBMIT, submission),
  submit: (submission: FlowSubmission) => createAction(Types.SUBMIT, submission),
  submitDone: (submission: FlowSubmission) => createAction(Types.SUBMIT_DONE, submission),
  fetchConsentLabelsRequest: () => createAction(Types.FETCH_CONSENT_LABELS_REQUEST),
  fetchConsentLabelsSuccess: (prompt: ConsentPrompt) =>
    createAction(Types.FETCH_CONSENT_LABELS_SUCCESS, prompt),
  fetchConsentLabelsFailure: (error: unknown) =>
    createAction(Types.FETCH_CONSENT_LABELS_FAILURE, error),
  deleteConsentLabels: () => createAction(Types.DELETE_CONSENT_LABELS),
  fetchCountryListRequest: () => createAction(Types.FETCH_COUNTRY_LIST_REQUEST),
  fetchCountryListSuccess: (list: CountryList) =>
    createAction(Types.FETCH_COUNTRY_LIST_SUCCESS, list),
  fetchCountryListFailure: (error: unknown) =>
    createAction(Types.FETCH_COUNTRY_LIST_FAILURE, error),
  fetchProvidersRequest: () => createAction(Types.FETCH_PROVIDERS_REQUEST),
  fetchProvidersSuccess: (providers: AuthenticationProvider[]) =>
    createAction(Types.FETCH_PROVIDERS_SUCCESS, providers),
  fetchProvidersFailure: (error: unknown) => createAction(Types.FETCH_PROVIDERS_FAILURE, error),
  updateSession: (session: Partial<SessionRecord>) => createAction(Types.UPDATE_SESSION, session),
};
