import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { FlowId } from '#/session/vocabulary';
import type { AuthenticationActions } from './actions';
import { AuthenticationActionTypes as Types } from './actions';
import type { AuthenticationFlowRecord, AuthenticationState, StepUpdate } from './types';

export const authenticationInitialState: AuthenticationState = {
  flows: {},
  countries: { data: [], defaultCountry: undefined, isFetching: false, error: undefined },
  consentLabels: { data: null, values: [], isFetching: false, error: undefined },
  providers: { data: [], isFetching: false, error: undefined },
  session: { tokens: { authorisationToken: null, refreshToken: null }, user: undefined },
};

const initial = authenticationInitialState;

export function authenticationReducer(state = initial, action: AppAction): AuthenticationState {
  const { type, payload } = action as ActionOf<typeof AuthenticationActions>;
  switch (type) {
    case Types.CREATE_FLOW_SUCCESS:
      return { ...state, flows: { ...state.flows, ...payload } };
    case Types.DELETE_FLOW:
      return withoutFlow(state, payload.flowId);
    case Types.UPDATE_STEP:
      return withStepUpdate(state, payload);
    case Types.SUBMIT:
      return withFlow(state, payload.flowId, { isSubmitting: true });
    case Types.SUBMIT_DONE:
      return withFlow(state, payload.flowId, { isSubmitting: false });

    case Types.UPDATE_CONSENT_VALUES:
      return withConsentLabels(state, { values: payload });
    case Types.FETCH_CONSENT_LABELS_REQUEST:
      return withConsentLabels(state, { isFetching: true, error: undefined });
    case Types.FETCH_CONSENT_LABELS_SUCCESS: {
      const { fields, ...prompt } = payload;
      const data = fields ?? null;
      return withConsentLabels(state, { ...prompt, data, isFetching: false, error: undefined });
    }
    case Types.FETCH_CONSENT_LABELS_FAILURE:
      return { ...state, consentLabels: { ...initial.consentLabels, error: payload } };
    case Types.DELETE_CONSENT_LABELS:
      return { ...state, consentLabels: initial.consentLabels };

    case Types.FETCH_COUNTRY_LIST_REQUEST:
      return { ...state, countries: { ...state.countries, isFetching: true } };
    case Types.FETCH_COUNTRY_LIST_SUCCESS: {
      const { countries, defaultCountry } = payload;
      return { ...state, countries: { ...initial.countries, data: countries, defaultCountry } };
    }
    case Types.FETCH_COUNTRY_LIST_FAILURE:
      return { ...state, countries: { ...initial.countries, error: payload } };

    case Types.FETCH_PROVIDERS_REQUEST:
      return { ...state, providers: { ...state.providers, isFetching: true, error: undefined } };
    case Types.FETCH_PROVIDERS_SUCCESS:
      return {
        ...state,
        providers: { ...initial.providers, data: payload },
      };
    case Types.FETCH_PROVIDERS_FAILURE:
      return { ...state, providers: { ...state.providers, isFetching: false, error: payload } };

    case Types.UPDATE_SESSION:
      return { ...state, session: { ...state.session, ...payload } };
    default:
      return state;
  }
}

function withConsentLabels(
  state: AuthenticationState,
  changes: Partial<AuthenticationState['consentLabels']>,
): AuthenticationState {
  return { ...state, consentLabels: { ...state.consentLabels, ...changes } };
}

/** The flow may no longer exist: its screen deletes it on close. */
function withFlow(
  state: AuthenticationState,
  flowId: FlowId,
  changes: Partial<AuthenticationFlowRecord>,
): AuthenticationState {
  const flow = state.flows[flowId];
  if (!flow) return state;
  return { ...state, flows: { ...state.flows, [flowId]: { ...flow, ...changes } } };
}

function withStepUpdate(state: AuthenticationState, update: StepUpdate): AuthenticationState {
  const current = state.flows[update.flowId]?.[update.step];
  return withFlow(state, update.flowId, { [update.step]: { ...current, ...update.data } });
}

function withoutFlow(state: AuthenticationState, flowId: FlowId): AuthenticationState {
  if (!state.flows[flowId]) return state;
  const { [flowId]: _removed, ...flows } = state.flows;
  return { ...state, flows };
}
