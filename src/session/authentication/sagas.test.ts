import { applyMiddleware, combineReducers, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { FlowId } from '#/session/vocabulary';
import { flushPromises } from '#/testing/flushPromises';
import { AuthenticationActions as Actions } from './actions';
import { AuthenticationApi } from './api';
import { authenticationReducer } from './reducer';
import { authenticationSagas } from './sagas';

const flowId = FlowId.CORVANE_ID_REGISTER;

function open() {
  const runner = createSagaMiddleware();
  const reducer = combineReducers({ authentication: authenticationReducer });
  const store = createStore(reducer, applyMiddleware(runner));
  for (const watcher of authenticationSagas) runner.run(watcher);
  const flow = { flowId, provider: { name: 'ID' }, config: {}, fields: {}, steps: [] };
  store.dispatch(
    Actions.createFlowSuccess({ [flowId]: { ...flow, partitions: {}, isSubmitting: false } }),
  );
  return { store, read: () => store.getState().authentication };
}

it('stores the consent answers before submitting, and unlocks the form after a failure', async () => {
  const { store, read } = open();
  const values = [{ fieldName: 'terms', value: true }];
  const seen: unknown[] = [];
  const onSubmit = () => {
    seen.push(read().consentLabels.values, read().flows[flowId]?.isSubmitting);
    return Promise.reject(new Error('refused'));
  };
  const submit = () => store.dispatch(Actions.submit({ flowId, onSubmit }));
  store.dispatch(Actions.consentSubmit({ values, onSubmit: submit }));
  await flushPromises();
  expect(seen).toEqual([values, true]);
  expect(read().flows[flowId]?.isSubmitting).toBe(false);
});

it('fetches countries enriched from the country table, and stores a fetch error', async () => {
  const { store, read } = open();
  const countries = [{ iso3166alpha2: 'AG', name: 'Antigua' }];
  const getCountryList = jest.spyOn(AuthenticationApi, 'getCountryList');
  getCountryList.mockResolvedValueOnce({ countries, callerCountryCode: 'AG' });
  store.dispatch(Actions.fetchCountryListRequest());
  await flushPromises();
  expect(read().countries.defaultCountry).toMatchObject({ countryCallingCode: '1268' });

  getCountryList.mockRejectedValueOnce('gone');
  store.dispatch(Actions.fetchCountryListRequest());
  await flushPromises();
  expect(read().countries).toMatchObject({ data: [], isFetching: false, error: 'gone' });
});
