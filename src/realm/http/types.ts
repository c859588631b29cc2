import type { TransportResponse } from '#/platform/transport';

export type { TransportResponse };

type QueryValue = string | number | boolean;

export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  /** An object or array is sent as JSON, a string as is. */
  body?: unknown;
  /** For responses with secrets. Browsers also let requests for a cacheable URL take turns. */
  cache?: 'no-store';
  /** Completes the request even if the browser tab is closed. */
  keepalive?: boolean;
  /** Null and undefined values are omitted; an array gives one pair per entry. */
  queryParams?: Record<string, QueryValue | QueryValue[] | null | undefined>;
  /**
   * Sends the stored authorisation token as a bearer token; the verb methods default it to true.
   */
  useAuth?: boolean;
  /** Replaces the whole request chain for this request. */
  middlewares?: RequestMiddleware[];
  /** If false, a failure reaches the caller untouched: no refresh, no decoding. */
  useErrorMiddlewares?: boolean;
  /** The URL as the caller passed it. */
  clientRequestId?: string;
  /** The stored token that the request was sent with; the client sets it. */
  sentToken?: string;
  /** The user and profile that made the request; the client sets it. */
  viewer?: string;
  /** Called with the final options each time the request is sent. */
  onSend?: (sent: RequestOptions) => void;
}

export interface HttpResult<Data = unknown> {
  response: TransportResponse;
  /** The decoded body. Untrusted: `Data` is what the caller expects, not what is known. */
  parsedData: Data;
}

/** A non-ok response, or a network error (which has no `status`). */
export type FailedResponse = Partial<TransportResponse> & { message?: string };

/**
 * What a failed call rejects with: the API's error fields alongside `response` and `parsedData`.
 */
export interface RequestError {
  response: FailedResponse;
  parsedData: unknown;
  messages?: string[];
  message?: string;
  code?: string | number;
  status?: string | number;
}

export type RequestStep = (url: string, options: RequestOptions) => Promise<TransportResponse>;
export type RequestMiddleware = (next: RequestStep) => RequestStep;

/** `parsedData` is undefined until the body has been decoded. */
export interface ResponseRecord {
  response: TransportResponse;
  parsedData?: unknown;
}
/** `sent` is the request that the response belongs to. */
export type ResponseHandler = (
  result: ResponseRecord,
  sent: RequestOptions,
) => ResponseRecord | Promise<ResponseRecord>;
export type ResponseMiddleware = (next: ResponseHandler) => ResponseHandler;

export type ErrorHandler = (
  failure: unknown,
  url: string,
  options: RequestOptions,
  send: RequestStep,
  handleResponse: ResponseHandler,
) => Promise<ResponseRecord>;
export type ErrorMiddleware = (next: ErrorHandler) => ErrorHandler;
