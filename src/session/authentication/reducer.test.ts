import { FlowId } from '#/session/vocabulary';
import { AuthenticationActions as Actions } from './actions';
import { authenticationReducer, authenticationInitialState as initial } from './reducer';
import type { AuthenticationFlowRecord } from './types';

const flowId = FlowId.CORVANE_ID_LOGIN;
const flow: AuthenticationFlowRecord = {
  flowId,
  provider: { name: 'ID' },
  config: {},
  steps: [],
  fields: {},
  partitions: { clb: ['red'] },
  isSubmitting: false,
};
const withFlow = authenticationReducer(initial, Actions.createFlowSuccess({ [flowId]: flow }));

describe('authenticationReducer', () => {
  it('tracks a flow from creation to deletion', () => {
    const submission = { flowId, onSubmit: () => undefined };
    const submitting = authenticationReducer(withFlow, Actions.submit(submission));
    expect(submitting.flows[flowId]?.isSubmitting).toBe(true);

    const data = { team: ['9'] };
    const updated = authenticationReducer(
      submitting,
      Actions.updateStep({ flowId, step: 'partitions', data }),
    );
    expect(updated.flows[flowId]?.partitions).toEqual({ clb: ['red'], team: ['9'] });

    const done = authenticationReducer(updated, Actions.submitDone(submission));
    expect(done.flows[flowId]?.isSubmitting).toBe(false);
    expect(authenticationReducer(done, Actions.deleteFlow({ flowId })).flows).toEqual({});
  });

  it.each([
    Actions.submit({ flowId, onSubmit: () => undefined }),
    Actions.updateStep({ flowId, step: 'fields', data: {} }),
    Actions.deleteFlow({ flowId }),
    { type: '[App] PURGE' },
  ])('returns the same state when $type targets a missing flow', action => {
    expect(authenticationReducer(initial, action)).toBe(initial);
  });

  it('keeps the answers when the consent prompt is refetched, and clears them on failure', () => {
    const response = { fieldName: 'terms', value: true };
    const prompt = { fields: [{ fieldName: 'terms' }], outsideAllowedTerritories: true };
    let state = authenticationReducer(initial, Actions.updateConsentValues([response]));
    state = authenticationReducer(state, Actions.fetchConsentLabelsRequest());
    state = authenticationReducer(state, Actions.fetchConsentLabelsSuccess(prompt));
    expect(state.consentLabels).toEqual({
      data: prompt.fields,
      values: [response],
      outsideAllowedTerritories: true,
      isFetching: false,
      error: undefined,
    });
    state = authenticationReducer(state, Actions.fetchConsentLabelsFailure('gone'));
    expect(state.consentLabels).toEqual({ ...initial.consentLabels, error: 'gone' });
  });

  it('keeps the loaded providers when a later fetch fails', () => {
    const providers = [{ name: 'ID' }];
    let state = authenticationReducer(initial, Actions.fetchProvidersSuccess(providers));
    state = authenticationReducer(state, Actions.fetchProvidersFailure('gone'));
    expect(state.providers).toEqual({ data: providers, isFetching: false, error: 'gone' });
  });
});
