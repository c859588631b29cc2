import type { StorageProvider } from '../storage/StorageProvider';
import { createOwnUrlTest } from './createOwnUrlTest';
import { defaultDriver } from './defaultDriver';
import { exchange } from './exchange';
import { applyAuthorizationHeader } from './middlewares/applyAuthorizationHeader';
import { applyDeviceIdHeaderMiddleware } from './middlewares/applyDeviceIdHeaderMiddleware';
import { baseUrlFormatter } from './middlewares/baseUrlFormatter';
import { defaultRequestHeaders } from './middlewares/defaultRequestHeaders';
import { defaultResponseMiddleware } from './middlewares/defaultResponseMiddleware';
import { jsonPayloadFormatter } from './middlewares/jsonPayloadFormatter';
import { forOwnRequests, forOwnResponses } from './middlewares/ownService';
import { queryStringFormatter } from './middlewares/queryStringFormatter';
import { removeFormDataHeader } from './middlewares/removeFormDataHeader';
import { setDeviceIdResponseMiddleware } from './middlewares/setDeviceIdResponseMiddleware';
import { tokenRefresh } from './middlewares/tokenRefresh';
import { type RefreshResult, TokenRefresher } from './TokenRefresher';
import type {
  ErrorHandler,
  ErrorMiddleware,
  HttpResult,
  RequestMiddleware,
  RequestOptions,
  RequestStep,
  ResponseHandler,
  ResponseMiddleware,
} from './types';
import { METHODS } from './vocabulary';

export type { HttpResult, RequestError, RequestOptions } from './types';

export interface HttpConfig {
  /** Ends with the version segment. */
  baseUrl: string;
  /** Hosts other than that of `baseUrl` that belong to the API. */
  trustedHosts?: readonly string[];
  refreshOptions?: { url?: string; realmStorageKey?: string };
  /** Performs one HTTP request. */
  driver?: RequestStep;
  storageProvider: StorageProvider;
  appVersion?: string;
  /** The default for calls that don't set `useAuth`. */
  useAuth?: boolean;
  useDefaultRequestMiddleware?: boolean;
  useDefaultResponseMiddleware?: boolean;
  useDefaultErrorMiddleware?: boolean;
}

interface Middlewares {
  requestMiddlewares?: RequestMiddleware[];
  responseMiddlewares?: ResponseMiddleware[];
  errorMiddlewares?: ErrorMiddleware[];
}

/** Middlewares run in list order, all before `last`. */
function chain<Step>(middlewares: ((next: Step) => Step)[], last: Step): Step {
  return middlewares.reduceRight((next, middleware) => middleware(next), last);
}

const DEFAULT_RESPONSE_HANDLER: ResponseHandler = result => result;
const DEFAULT_ERROR_HANDLER: ErrorHandler = failure => Promise.reject(failure);

/** The app's single HTTP client for the API. */
export class Http {
  readonly baseUrl: string;
  readonly isOwnUrl: (url: string) => boolean;
  private readonly driver: RequestStep;
  private readonly useAuth: boolean;
  private readonly refresher: TokenRefresher;
  private driverWithMiddlewares: RequestStep;
  private responseHandler = DEFAULT_RESPONSE_HANDLER;
  private errorHandler = DEFAULT_ERROR_HANDLER;

  constructor(config: HttpConfig) {
    const { baseUrl, storageProvider, appVersion, driver = defaultDriver } = config;
    this.baseUrl = baseUrl;
    this.isOwnUrl = createOwnUrlTest(baseUrl, config.trustedHosts);
    this.driver = driver;
    this.driverWithMiddlewares = driver;
    this.useAuth = config.useAuth ?? true;

    const own = (middleware: RequestMiddleware) => forOwnRequests(this.isOwnUrl, middleware);
    const serviceHeaders = own(defaultRequestHeaders(storageProvider, appVersion));
    this.refresher = new TokenRefresher(
      {
        ...config.refreshOptions,
        baseUrl,
        storageProvider,
        defaultOptions: { middlewares: [serviceHeaders, baseUrlFormatter(baseUrl)] },
      },
      (url, options) => this.fetch(url, options),
    );

    if (config.useDefaultRequestMiddleware ?? true) {
      this.applyRequestMiddleware([
        serviceHeaders,
        baseUrlFormatter(baseUrl),
        queryStringFormatter(),
        jsonPayloadFormatter(),
        own(applyAuthorizationHeader(storageProvider)),
        own(applyDeviceIdHeaderMiddleware(storageProvider)),
        removeFormDataHeader(),
      ]);
    }
    if (config.useDefaultErrorMiddleware ?? true) {
      this.applyErrorMiddleware([tokenRefresh(this.refresh)]);
    }
    if (config.useDefaultResponseMiddleware ?? true) {
      this.applyResponseMiddleware([
        defaultResponseMiddleware(),
        forOwnResponses(this.isOwnUrl, setDeviceIdResponseMiddleware(storageProvider)),
      ]);
    }
  }

  get<Data = unknown>(url: string, options?: RequestOptions): Promise<HttpResult<Data>> {
    return this.fetch(url, { method: METHODS.get, ...this.getRequestOptions(options) });
  }

  post<Data = unknown>(
    url: string,
    body?: unknown,
    options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return this.fetch(url, { method: METHODS.post, ...this.getRequestOptions(options), body });
  }

  put<Data = unknown>(
    url: string,
    body?: unknown,
    options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return this.fetch(url, { method: METHODS.put, ...this.getRequestOptions(options), body });
  }

  patch<Data = unknown>(
    url: string,
    body?: unknown,
    options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return this.fetch(url, { method: METHODS.patch, ...this.getRequestOptions(options), body });
  }

  delete<Data = unknown>(
    url: string,
    body?: unknown,
    options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return this.fetch(url, { method: METHODS.delete, ...this.getRequestOptions(options), body });
  }

  getRequestOptions(options?: RequestOptions): RequestOptions {
    return { useAuth: this.useAuth, ...options };
  }

  /** Sends a request with exactly the given options; the method defaults to GET. */
  async fetch<Data = unknown>(url: string, options?: RequestOptions): Promise<HttpResult<Data>> {
    const send = options?.middlewares
      ? chain(options.middlewares, this.driver)
      : this.driverWithMiddlewares;
    const outcome = await exchange(send, url, { ...options, clientRequestId: url });
    if ('response' in outcome) {
      const { response, sent } = outcome;
      return (await this.responseHandler({ response }, sent)) as HttpResult<Data>;
    }
    const { failure, sent } = outcome;
    if (options?.useErrorMiddlewares === false) throw failure;
    return (await this.errorHandler(
      failure,
      url,
      sent,
      send,
      this.responseHandler,
    )) as HttpResult<Data>;
  }

  /** Refreshes the stored token pair; bound, so that it can be passed around. */
  refresh = (options?: RequestOptions): Promise<RefreshResult> => this.refresher.refresh(options);

  applyRequestMiddleware(list: RequestMiddleware[]): void {
    this.driverWithMiddlewares = chain(list, this.driverWithMiddlewares);
  }

  applyResponseMiddleware(list: ResponseMiddleware[]): void {
    this.responseHandler = chain(list, this.responseHandler);
  }

  applyErrorMiddleware(list: ErrorMiddleware[]): void {
    this.errorHandler = chain(list, this.errorHandler);
  }

  /** Replaces the given middleware chains and keeps the others. */
  setMiddlewares({ requestMiddlewares, responseMiddlewares, errorMiddlewares }: Middlewares): void {
    if (requestMiddlewares) this.driverWithMiddlewares = chain(requestMiddlewares, this.driver);
    if (responseMiddlewares) {
      this.responseHandler = chain(responseMiddlewares, DEFAULT_RESPONSE_HANDLER);
    }
    if (errorMiddlewares) this.errorHandler = chain(errorMiddlewares, DEFAULT_ERROR_HANDLER);
  }
}
