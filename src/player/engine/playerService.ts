import { DeviceInfo } from '#/base/DeviceInfo';
import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { playerSdk } from '#/platform/player';
import { type TransportResponse, transport } from '#/platform/transport';
import { http } from '#/realm/DependencyManager';
import { withDefaultHeaders } from '#/realm/http/headers';
import {
  DEVICE_ID_KEY,
  HTTPContentTypes,
  HTTPHeaders,
  NORV_APP_HEADER,
} from '#/realm/http/vocabulary';
import { deviceStore } from '#/session/deviceStore';
import { FatalPlaybackError, PlaybackErrorKind } from './problems';

const TIMEOUT = 10_000;
const UNAUTHORISED = 401;

/** A failed API request. */
export class ServiceError extends Error {
  constructor(
    message: string,
    /** Undefined if there was no response. */
    readonly status?: number,
  ) {
    super(message);
  }
}

/** The app doesn't respond when it has no token, so retrying is pointless. */
function failWithoutToken(): never {
  throw new FatalPlaybackError(PlaybackErrorKind.PLAYBACK);
}

/** The user's API credentials: related requests share one token lookup. */
export class Viewer {
  private token: Promise<string> | undefined;

  getToken(): Promise<string> {
    this.token ??= playerSdk.getAuthToken().catch(failWithoutToken);
    return this.token;
  }

  /** When several requests are rejected, the first refreshes the token for all of them. */
  async renewToken(refused: string): Promise<string> {
    if ((await this.getToken()) !== refused) return this.getToken();
    this.token = playerSdk.refreshAuthToken(refused).catch(failWithoutToken);
    return this.token;
  }
}

export interface ServiceRequest {
  /** If omitted, the request looks up its own token. */
  viewer?: Viewer;
  method?: 'GET' | 'POST';
  body?: unknown;
  headers?: Record<string, string>;
}

function send(url: string, { method = 'GET', body, headers }: ServiceRequest) {
  return transport(url, {
    method,
    headers: { ...headers, ...(body ? { [HTTPHeaders.CONTENT_TYPE]: HTTPContentTypes.JSON } : {}) },
    body: body ? JSON.stringify(body) : undefined,
    timeout: TIMEOUT,
  }).catch(() => {
    throw new ServiceError(NETWORK_REQUEST_FAILED);
  });
}

async function sendWithToken(url: string, request: ServiceRequest, token: string) {
  const { apiKey, contentLanguageCode, realm } = playerSdk.configuration ?? {};
  const headers = withDefaultHeaders(
    { ...request.headers, [HTTPHeaders.AUTHORIZATION]: `Bearer ${token}` },
    {
      [HTTPHeaders.API_KEY]: apiKey,
      [HTTPHeaders.REALM]: realm,
      [HTTPHeaders.ACCEPT_LANGUAGE]: contentLanguageCode,
      [HTTPHeaders.APP]: NORV_APP_HEADER,
      [HTTPHeaders.APP_VERSION]: DeviceInfo.appVersion,
      [HTTPHeaders.DEVICE_ID]: await deviceStore().get(DEVICE_ID_KEY),
    },
  );
  return send(url, { ...request, headers });
}

/** On a 401, refreshes the token and retries once. */
async function sendAsViewer(url: string, request: ServiceRequest): Promise<TransportResponse> {
  const { viewer = new Viewer() } = request;
  const token = await viewer.getToken();
  const response = await sendWithToken(url, request, token);
  return response.status === UNAUTHORISED
    ? sendWithToken(url, request, await viewer.renewToken(token))
    : response;
}

/**
 * The player's HTTP client. It gets the user's token from the app and sends it only to our API: a
 * stream URL may point to any host.
 */
export async function callService<Data>(url: string, request: ServiceRequest = {}) {
  const { method, body } = request;
  const response = await (http().isOwnUrl(url)
    ? sendAsViewer(url, request)
    : send(url, { method, body }));
  if (!response.ok)
    throw new ServiceError(`The API responded with status ${response.status}`, response.status);
  const text = await response.text();
  return { response, parsedData: JSON.parse(text || '{}') as Data };
}
