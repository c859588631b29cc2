import type { TransportResponse } from '#/platform/transport';

export type { TransportResponse };

type QueryValue = string | number | boolean;

export interface RequestOptions {
  method?: string;
  headers?: Record<string, string>;
  /** A record or a list is sent as JSON, a text as it is. */
  body?: unknown;
  /** Absent values are left out; a list gives one pair for each entry. */
  queryParams?: Record<string, QueryValue | QueryValue[] | null | undefined>;
  /** Sends the stored authorisation token as a bearer token; the call operations take true for absent. */
  useAuth?: boolean;
  /** Replaces the whole request chain for this request. */
  middlewares?: RequestMiddleware[];
  /** False hands a failure to the caller untouched: no refresh, no decoding. */
  useErrorMiddlewares?: boolean;
  /** The URL as the caller gave it. */
  clientRequestId?: string;
  /** The stored token that the request was sent with; the client sets it. */
  sentToken?: string;
  /** Told the options as they are sent, for each request anew. */
  onSend?: (sent: RequestOptions) => void;
}

export interface HttpResult<Data = unknown> {
  response: TransportResponse;
  /** The decoded body. Untrusted: `Data` is what the caller expects, not what is known. */
  parsedData: Data;
}

/** An answer that is not ok, or the error of a request that got no answer (then without a `status`). */
export type FailedResponse = Partial<TransportResponse> & { message?: string };

/** What a failed call rejects with: the service's own fields stand beside `response` and `parsedData`. */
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

/** `parsedData` is absent until the body has been decoded. */
export interface ResponseRecord {
  response: TransportResponse;
  parsedData?: unknown;
}
/** `sent` is the request that the answer belongs to. */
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
