import type { AppThunk } from '#/base/store';
import { asRecords, asText } from '#/lib/untrusted';
import { AdobeVersion } from '#/realm/vocabulary';
import type { AuthenticationProvider, SessionTokens } from '#/session/types';
import { AdobeApi } from './api';
import {
  clearClient,
  readClient,
  readClientVersion,
  writeAccessToken,
  writeClient,
} from './clientStore';
import { AdobeReduxActions } from './creators';
import type { AdobeClient, Mvpd } from './types';

/** Reuses the stored client registration, or registers if there is none for this version. */
async function register(provider: AuthenticationProvider): Promise<AdobeClient> {
  const version = await readClientVersion();
  const stored = await readClient();
  if (version && version === provider.version && Object.values(stored).every(Boolean)) {
    return stored;
  }
  const response = await AdobeApi.registerAdobeDcrClient(
    provider.baseUri,
    provider.softwareStatement,
  );
  const client = {
    clientId: response.client_id,
    clientGrantType: response.grant_types[0] ?? '',
    clientSecret: response.client_secret,
  };
  await writeClient(client, provider.version);
  return client;
}

async function fetchMvpds({
  baseUri,
  requestorId,
  resourceId,
  version,
}: AuthenticationProvider): Promise<Mvpd[]> {
  const requestor = requestorId || resourceId;
  if (version === AdobeVersion.V1) {
    const configuration = await AdobeApi.getAdobeDcrMVPDsV1(baseUri, requestor);
    return configuration.requestor.mvpds.mvpd.map(({ displayName, id, logoUrl }) => ({
      displayName: displayName.value,
      id: id.value,
      logoUrl: logoUrl.value,
    }));
  }
  if (version === AdobeVersion.V2) {
    await writeAccessToken((await AdobeApi.getAdobeDcrAccessTokenV2(baseUri)).access_token);
    return (await AdobeApi.getAdobeDcrMVPDsV2(baseUri, requestor)).requestor.mvpds;
  }
  throw new Error('unsupported provider version');
}

/** A provider without an id can't be chosen; one without a name shows its id. */
function toMvpds(list: unknown): Mvpd[] {
  return asRecords(list).flatMap(mvpd => {
    const id = asText(mvpd.id);
    if (!id) return [];
    const displayName = asText(mvpd.displayName) || id;
    return { ...mvpd, id, displayName, logoUrl: asText(mvpd.logoUrl) ?? '' };
  });
}

async function exchange(provider: AuthenticationProvider, mvpdId: string): Promise<SessionTokens> {
  const requestorId = provider.requestorId || provider.resourceId;
  if (!requestorId) throw new Error('AdobeDCRProvider is missing requestorId');
  return provider.version === AdobeVersion.V1
    ? AdobeApi.exchangeTokenV1(requestorId)
    : AdobeApi.exchangeTokenV2(requestorId, mvpdId);
}

export const AdobeThunks = {
  registerAdobeDcrClient:
    (provider: AuthenticationProvider): AppThunk<Promise<AdobeClient>> =>
    () =>
      register(provider),

  /** Loads the TV providers, or the error, into the store. */
  fetchAdobeDcrMVPDs:
    (provider: AuthenticationProvider): AppThunk<Promise<void>> =>
    async dispatch => {
      dispatch(AdobeReduxActions.fetchAdobeMVPDsRequest());
      try {
        await register(provider);
        dispatch(AdobeReduxActions.fetchAdobeMVPDsSuccess(toMvpds(await fetchMvpds(provider))));
      } catch (error) {
        dispatch(AdobeReduxActions.fetchAdobeMVPDsFailure(error));
      }
    },

  /** Returns the platform's token pair for a viewer authenticated by the TV provider. */
  loginWithAdobeDcr:
    (
      retry: boolean,
      provider: AuthenticationProvider,
      mvpdId: string,
    ): AppThunk<Promise<SessionTokens>> =>
    () =>
      exchange(provider, mvpdId).catch(error => {
        if (!retry) throw error;
        return exchange(provider, mvpdId);
      }),

  clearAdobeDcrClientData: (): AppThunk<Promise<void>> => () => clearClient(),
};
