import { unbuilt } from '#/app/unbuilt';
import type { StorageProvider } from '../storage/StorageProvider';
import type { Http } from './Http';

/** Builds the application's one client for the web service at `baseUrl`. */
export function createHttpService(_storageProvider: StorageProvider, _baseUrl: string): Http {
  return unbuilt('createHttpService');
}
