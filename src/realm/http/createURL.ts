import { unbuilt } from '#/app/unbuilt';

export const defaultApiVersion = 'v2';

export function createURL(
  _baseUrls: { url: Record<string, string | undefined> },
  _environment: string,
  _version: string,
  _path: string,
  _query?: Record<string, string>,
): string {
  return unbuilt('createURL');
}
