import { unbuilt } from '#/app/unbuilt';
import type { StorageProvider } from '../storage/StorageProvider';
import type {
  ErrorMiddleware,
  HttpResult,
  RequestMiddleware,
  RequestOptions,
  RequestStep,
  ResponseMiddleware,
} from './types';

export type { HttpResult, RequestError, RequestOptions } from './types';

export interface HttpConfig {
  baseUrl: string;
  refreshOptions?: { url?: string; realmStorageKey?: string };
  driver: RequestStep;
  storageProvider: StorageProvider;
  appVersion: string;
  useAuth?: boolean;
  useDefaultRequestMiddleware?: boolean;
  useDefaultResponseMiddleware?: boolean;
  useDefaultErrorMiddleware?: boolean;
}

/** The one client through which the application talks to its web service. */
export class Http {
  readonly baseUrl: string;

  constructor(config: HttpConfig) {
    this.baseUrl = config.baseUrl;
  }
  get<Data = unknown>(_url: string, _options?: RequestOptions): Promise<HttpResult<Data>> {
    return unbuilt('get');
  }
  post<Data = unknown>(
    _url: string,
    _body?: unknown,
    _options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return unbuilt('post');
  }
  put<Data = unknown>(
    _url: string,
    _body?: unknown,
    _options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return unbuilt('put');
  }
  patch<Data = unknown>(
    _url: string,
    _body?: unknown,
    _options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return unbuilt('patch');
  }
  delete<Data = unknown>(
    _url: string,
    _body?: unknown,
    _options?: RequestOptions,
  ): Promise<HttpResult<Data>> {
    return unbuilt('delete');
  }
  fetch<Data = unknown>(_url: string, _options?: RequestOptions): Promise<HttpResult<Data>> {
    return unbuilt('fetch');
  }
  refresh(
    _options?: RequestOptions,
  ): Promise<
    Pick<HttpResult<{ authorisationToken?: string; refreshToken?: string }>, 'parsedData'>
  > {
    return unbuilt('refresh');
  }
  applyRequestMiddleware(_list: RequestMiddleware[]): void {
    unbuilt('applyRequestMiddleware');
  }
  applyResponseMiddleware(_list: ResponseMiddleware[]): void {
    unbuilt('applyResponseMiddleware');
  }
  applyErrorMiddleware(_list: ErrorMiddleware[]): void {
    unbuilt('applyErrorMiddleware');
  }
}
