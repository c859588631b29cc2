import { lruMemoize } from 'reselect';
import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import {
  type AuthenticationProvider,
  SessionProfileTypes,
  type SessionUser,
} from '#/session/types';
import type { FlowId } from '#/session/vocabulary';
import {
  getAllSelectedPartitions,
  getConsentAnswers,
  getField,
  getFieldValue,
  getFlow,
  getGender,
  getPhoneNumber,
} from './flowSelectors';
import {
  getFirebaseIdLoginRequestParams,
  getFirebaseIdRegisterRequestParams,
  getIdLoginRequestParams,
  getIdRegisterRequestParams,
} from './requestBodies';
import type { AuthenticationState } from './types';

const TV_PROVIDERS: (string | undefined)[] = [
  AuthenticationProviderNames.ADOBE,
  AuthenticationProviderNames.ADOBE_DCR,
];
const NO_PROVIDERS: AuthenticationProvider[] = [];

export function getState(state: RootState): AuthenticationState {
  return state.authentication;
}

export function getSessionUser(state: RootState): SessionUser | undefined {
  return state.authentication.session.user;
}

const getIsGuest = (state: RootState) => getSessionUser(state)?.gue;
const getIsChildUser = (state: RootState) =>
  getSessionUser(state)?.pro?.tp === SessionProfileTypes.CHILD;
const getIsAdobeUser = (state: RootState) => TV_PROVIDERS.includes(getSessionUser(state)?.ap?.apt);

const getFlowConfig = (state: RootState, flowId: FlowId | undefined) =>
  getFlow(state, flowId)?.config;
const getFlowProvider = (state: RootState, flowId: FlowId | undefined) =>
  getFlow(state, flowId)?.provider;
const getFlowProviderName = (state: RootState, flowId: FlowId | undefined) =>
  getFlowProvider(state, flowId)?.name;

const getConsentLabels = (state: RootState) => state.authentication.consentLabels.data;
const getCountryList = (state: RootState) => state.authentication.countries.data;

function getDefaultCountry(state: RootState) {
  const { data, defaultCountry } = state.authentication.countries;
  return data.length === 1 ? data[0] : defaultCountry;
}

function getIsFlowFetching(state: RootState): boolean {
  const { consentLabels, countries, providers } = state.authentication;
  return consentLabels.isFetching || countries.isFetching || providers.isFetching;
}

/** The API's list, or the realm's until that has loaded. */
function getProviders(state: RootState): AuthenticationProvider[] {
  const { data } = state.authentication.providers;
  if (data.length > 0) return data;
  return DependencyManager.getRealmData()?.authenticationProviders ?? NO_PROVIDERS;
}

const getProviderByName = (state: RootState, name: string | undefined) =>
  getProviders(state).find(provider => provider.name === name);

/** Creates a factory of memoized selectors, so that each component can have its own instance. */
function maker<Arguments extends unknown[], Result>(getter: (...given: Arguments) => Result) {
  return () => lruMemoize(getter);
}

export const AuthenticationSelectors = {
  getState,
  getSessionUser,
  getTokens: (state: RootState) => state.authentication.session.tokens,
  getIsGuest,
  getIsChildUser,
  getIsAdobeUser,
  getFlow,
  getFlowConfig,
  getFlowProvider,
  getFlowProviderName,
  getField,
  getFieldValue,
  getAllSelectedPartitions,
  getGender,
  getPhoneNumber,
  getConsentAnswers,
  getConsentLabels,
  getCountryList,
  getDefaultCountry,
  getIsFlowFetching,
  getProviders,
  getProviderByName,
  getIdLoginRequestParams,
  getIdRegisterRequestParams,
  getFirebaseIdLoginRequestParams,
  getFirebaseIdRegisterRequestParams,

  makeGetState: maker(getState),
  makeGetSessionUser: maker(getSessionUser),
  makeGetIsGuest: maker(getIsGuest),
  makeGetIsChildUser: maker(getIsChildUser),
  makeGetIsAdobeUser: maker(getIsAdobeUser),
  makeGetFlow: maker(getFlow),
  makeGetFlowConfig: maker(getFlowConfig),
  makeGetFlowProvider: maker(getFlowProvider),
  makeGetFlowProviderName: maker(getFlowProviderName),
  makeGetField: maker(getField),
  makeGetFieldValue: maker(getFieldValue),
  makeGetGender: maker(getGender),
  makeGetPhoneNumber: maker(getPhoneNumber),
  makeGetConsentAnswers: maker(getConsentAnswers),
  makeGetConsentLabels: maker(getConsentLabels),
  makeGetCountryList: maker(getCountryList),
  makeGetDefaultCountry: maker(getDefaultCountry),
  makeGetProviders: maker(getProviders),
  makeGetProviderByName: maker(getProviderByName),
  makeGetIdLoginRequestParams: maker(getIdLoginRequestParams),
  makeGetIdRegisterRequestParams: maker(getIdRegisterRequestParams),
};
