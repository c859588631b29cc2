import { NETWORK_REQUEST_FAILED } from '#/base/logging/errors';
import { playerSdk } from '#/platform/player';
import { type TransportResponse, transport } from '#/platform/transport';
import { http } from '#/realm/DependencyManager';
import { HTTPContentTypes, HTTPHeaders } from '#/realm/http/vocabulary';
import { FatalPlaybackError, PlaybackErrorKind } from './problems';

const TIMEOUT = 10_000;
const UNAUTHORISED = 401;

/** A call that brought nothing to go on with. */
export class ServiceError extends Error {
  constructor(
    message: string,
    /** Absent where no answer came. */
    readonly status?: number,
  ) {
    super(message);
  }
}

/** The application gives no answer when it has no token, and asking again changes nothing. */
function failWithoutToken(): never {
  throw new FatalPlaybackError(PlaybackErrorKind.PLAYBACK);
}

/** Who watches, as the web service knows it: calls that belong together ask for one token. */
export class Viewer {
  private token: Promise<string> | undefined;

  getToken(): Promise<string> {
    this.token ??= playerSdk.getAuthToken().catch(failWithoutToken);
    return this.token;
  }

  /** Of several calls that were refused the first renews the token for all. */
  async renewToken(refused: string): Promise<string> {
    if ((await this.getToken()) !== refused) return this.getToken();
    this.token = playerSdk.refreshAuthToken(refused).catch(failWithoutToken);
    return this.token;
  }
}

export interface ServiceRequest {
  /** Asked for a token of its own when absent. */
  viewer?: Viewer;
  method?: 'GET' | 'POST';
  body?: unknown;
  headers?: Record<string, string>;
}

function send(url: string, request: ServiceRequest, token?: string): Promise<TransportResponse> {
  const { method = 'GET', body, headers } = request;
  const { apiKey, contentLanguageCode, realm } = playerSdk.configuration ?? {};
  const own = token && {
    ...headers,
    ...(apiKey && { [HTTPHeaders.API_KEY]: apiKey }),
    ...(realm && { [HTTPHeaders.REALM]: realm }),
    ...(contentLanguageCode && { [HTTPHeaders.ACCEPT_LANGUAGE]: contentLanguageCode }),
    [HTTPHeaders.AUTHORIZATION]: `Bearer ${token}`,
  };
  return transport(url, {
    method,
    headers: { ...own, ...(body ? { [HTTPHeaders.CONTENT_TYPE]: HTTPContentTypes.JSON } : {}) },
    body: body ? JSON.stringify(body) : undefined,
    timeout: TIMEOUT,
  }).catch(() => {
    throw new ServiceError(NETWORK_REQUEST_FAILED);
  });
}

/** A token that is no longer accepted is renewed, and the request made once more. */
async function sendAsViewer(url: string, request: ServiceRequest): Promise<TransportResponse> {
  const { viewer = new Viewer() } = request;
  const token = await viewer.getToken();
  const answer = await send(url, request, token);
  return answer.status === UNAUTHORISED
    ? send(url, request, await viewer.renewToken(token))
    : answer;
}

/**
 * The player's own calls. It asks the application for the viewer's token, which only the web
 * service gets to see: the address of a stream may lead anywhere.
 */
export async function callService<Answer>(url: string, request: ServiceRequest = {}) {
  const answer = await (http().isOwnUrl(url) ? sendAsViewer : send)(url, request);
  if (!answer.ok)
    throw new ServiceError(`The web service answered ${answer.status}`, answer.status);
  const text = await answer.text();
  return { response: answer, parsedData: JSON.parse(text || '{}') as Answer };
}
