import { createSelector } from 'reselect';
import type { RootState } from '#/base/store';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import type { AdobeState, Mvpd } from './types';

const NO_PROVIDERS: Mvpd[] = [];

const getState = (state: RootState): AdobeState => state.adobe;
const getAllProviders = (state: RootState): Mvpd[] => getState(state).mvpds ?? NO_PROVIDERS;
const getAdobeProvider = (state: RootState) =>
  AuthenticationSelectors.getProviderByName(state, AuthenticationProviderNames.ADOBE_DCR);

/** The TV providers that the realm allows, in its order, also split into featured and normal. */
const makeGetAllowedProviders = () =>
  createSelector([getAdobeProvider, getAllProviders], (provider, mvpds) => {
    const rows = (provider?.allowedProviders ?? []).flatMap(({ display, name }) => {
      const mvpd = mvpds.find(({ id }) => id === name);
      return mvpd ? [{ mvpd, isFeatured: display === true }] : [];
    });
    const pick = (isFeatured: boolean) =>
      rows.filter(row => row.isFeatured === isFeatured).map(row => row.mvpd);
    return {
      allowedProviders: rows.map(row => row.mvpd),
      featured: pick(true),
      normal: pick(false),
    };
  });

export const AdobeSelectors = {
  getState,
  getAllProviders,
  getAllowedProviders: makeGetAllowedProviders(),
  makeGetState: () => getState,
  makeGetAllProviders: () => getAllProviders,
  makeGetAllowedProviders,
};
