import { replaceApiVersion } from '#/content/endpoints';
import { crypto } from '#/platform/crypto';
import { http } from '#/realm/DependencyManager';
import { HTTPContentTypes } from '#/realm/http/vocabulary';
import { AdobeVersion } from '#/realm/vocabulary';
import { sanitizeSession } from '#/session/sanitizeSession';
import type { AuthenticationProvider, SessionTokens } from '#/session/types';
import { readAccessToken, readClient, writeAccessToken } from './clientStore';
import type { Mvpd } from './types';

interface Registration {
  client_id: string;
  client_secret: string;
  grant_types: string[];
}

type Valued<Fields extends string> = Record<Fields, { value: string }>;

/** The provider list response of each API version. */
interface ConfigurationV1 {
  requestor: { mvpds: { mvpd: Valued<'displayName' | 'id' | 'logoUrl'>[] } };
}
interface ConfigurationV2 {
  requestor: { mvpds: Mvpd[] };
}

interface SessionRequest {
  baseUri: string;
  domainName: string;
  exId: string;
  mvpdId: string;
  redirectUri: string;
  requestorId: string;
}

const json = HTTPContentTypes.JSON;

/** Encodes only the characters that would break a form body or URL; the rest stays readable. */
function encodeReserved(value: string): string {
  return value.replace(/[%&#+\s]/g, character => encodeURIComponent(character));
}

/** Serializes name=value pairs in the given order. */
function joinPairs(pairs: Record<string, string | undefined>): string {
  return Object.entries(pairs)
    .map(([name, value = '']) => `${name}=${encodeReserved(value)}`)
    .join('&');
}

async function post<Data>(url: string, body: unknown, headers?: Record<string, string>) {
  // A request with custom headers goes to the third-party service, so our auth token is omitted.
  const options = headers && { headers, useAuth: false };
  return (await http().post<Data>(url, body, options)).parsedData;
}

const getPlatformUrl = (path: string) => `${replaceApiVersion(http().baseUrl, 'v3')}${path}`;

export function registerAdobeDcrClient(
  baseUri: string | undefined,
  softwareStatement: string | undefined,
): Promise<Registration> {
  const body = { software_statement: softwareStatement };
  return post(`${baseUri}/o/client/register`, body, { accept: json, 'Content-Type': json });
}

export async function getAdobeDcrAccessTokenV2(
  baseUri: string | undefined,
): Promise<{ access_token: string }> {
  const { clientGrantType, clientId, clientSecret } = await readClient();
  const form = { client_id: clientId, client_secret: clientSecret, grant_type: clientGrantType };
  return post(`${baseUri}/o/client/token`, joinPairs(form), {
    Accept: json,
    'Content-Type': HTTPContentTypes.FORM,
  });
}

export async function getAdobeDcrMVPDsV1(
  baseUri: string | undefined,
  requestorId: string | undefined,
): Promise<ConfigurationV1> {
  const url = `${baseUri}/api/v1/config/${requestorId}`;
  return (await http().get<ConfigurationV1>(url, { useAuth: false })).parsedData;
}

export async function getAdobeDcrMVPDsV2(
  baseUri: string | undefined,
  requestorId: string | undefined,
): Promise<ConfigurationV2> {
  const url = `${baseUri}/api/v2/${requestorId}/configuration`;
  const headers = {
    Authorization: `Bearer ${await readAccessToken()}`,
    Accept: json,
    'Content-Type': json,
  };
  return (await http().get<ConfigurationV2>(url, { headers, useAuth: false })).parsedData;
}

export async function getAdobeDcrSessionsV2(request: SessionRequest): Promise<{ url: string }> {
  const { baseUri, domainName, exId, mvpdId, redirectUri, requestorId } = request;
  const form = joinPairs({ mvpd: mvpdId, domainName, redirectUrl: redirectUri });
  return post(`${baseUri}/api/v2/${requestorId}/sessions`, form, {
    Authorization: `Bearer ${await readAccessToken()}`,
    Accept: json,
    'AP-Device-Identifier': `fingerprint ${crypto.base64(exId)}`,
    'Content-Type': HTTPContentTypes.FORM,
  });
}

export async function getAdobeDcrAccessTokenAndCodeV1(
  requestorId: string,
): Promise<{ accessToken: string; code: string }> {
  const { clientId, clientSecret } = await readClient();
  return post(getPlatformUrl('/adobe/regcode'), { requestorId, clientId, clientSecret });
}

/** Exchanges the TV provider's authentication for a platform token pair. */
async function exchangeToken(fields: Record<string, string>): Promise<SessionTokens> {
  const { clientId, clientSecret } = await readClient();
  const accessToken = await readAccessToken();
  const body = { accessToken, clientId, clientSecret, ...fields };
  return sanitizeSession(await post<SessionTokens>(getPlatformUrl('/adobe/token'), body));
}

export const exchangeTokenV1 = (requestorId: string) => exchangeToken({ requestorId });
export const exchangeTokenV2 = (requestorId: string, mvpd: string) =>
  exchangeToken({ requestorId, mvpd });

export function constructAdobeProviderUrlV1(
  provider: AuthenticationProvider,
  domainName: string,
  mvpdId: string,
  registrationCode: string,
): string {
  const query = joinPairs({
    requestor_id: provider.requestorId,
    mso_id: mvpdId,
    domain_name: domainName,
    noflash: 'true',
    reg_code: registrationCode,
    redirect_url: provider.redirectUri,
  });
  return `${provider.baseUri}/api/v1/authenticate?${query}`;
}

/** The URL of the TV provider's sign-in page; the client must be registered first. */
export async function getAdobeWebviewUrl(
  provider: AuthenticationProvider,
  mvpdId: string,
  exId: string,
): Promise<string> {
  const { baseUri, redirectUri = '', requestorId, version } = provider;
  if (!baseUri || !requestorId) {
    throw new Error('AuthenticationProvider is missing request params');
  }
  if (version === AdobeVersion.V2) {
    await writeAccessToken((await getAdobeDcrAccessTokenV2(baseUri)).access_token);
    const session = { baseUri, domainName: baseUri, exId, mvpdId, redirectUri, requestorId };
    return `${baseUri}${(await getAdobeDcrSessionsV2(session)).url}`;
  }
  if (version === AdobeVersion.V1) {
    const { accessToken, code } = await getAdobeDcrAccessTokenAndCodeV1(requestorId);
    await writeAccessToken(accessToken);
    return constructAdobeProviderUrlV1(provider, baseUri, mvpdId, code);
  }
  throw new Error('Unsupported API version');
}

export const AdobeApi = {
  registerAdobeDcrClient,
  getAdobeDcrAccessTokenV2,
  getAdobeDcrMVPDsV1,
  getAdobeDcrMVPDsV2,
  getAdobeDcrSessionsV2,
  getAdobeDcrAccessTokenAndCodeV1,
  exchangeTokenV1,
  exchangeTokenV2,
  getAdobeWebviewUrl,
};
