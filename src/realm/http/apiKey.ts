import { unbuilt } from '#/app/unbuilt';

/** The web service's API key for the class of device the application runs on. */
export function apiKey(): string {
  return unbuilt('apiKey');
}
