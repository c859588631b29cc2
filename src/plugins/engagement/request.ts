import { store } from '#/base/store';
import { encodePathSegment } from '#/content/endpoints';
import { LanguageSelectors } from '#/labels/language/selectors';
import { isRecord } from '#/lib/isRecord';
import { settings } from '#/platform/settings';
import { transport } from '#/platform/transport';
import { engagementSession } from './engagementSession';

export const ENGAGEMENT_TIMEOUT = 15_000;

interface RequestOptions {
  /** Makes the request a POST. */
  body?: object;
  /** Where the next page starts. */
  cursor?: string;
  /** Defaults to the signed-in profile's; null sends none. */
  token?: string | null;
}

export const getEngagementUrl = (segments: string[]) =>
  `${settings.engagementRoot}/api/v1/${segments.map(encodePathSegment).join('/')}`;

/** Calls the engagement service; rejects unless it responds with an object. */
export async function request(
  segments: string[],
  {
    body,
    cursor,
    token = engagementSession.state.get().profile?.access_token,
  }: RequestOptions = {},
): Promise<Record<string, unknown>> {
  const query = cursor ? `?cursor=${encodeURIComponent(cursor)}` : '';
  const response = await transport(getEngagementUrl(segments) + query, {
    method: body ? 'POST' : 'GET',
    headers: {
      'Accept-Language': LanguageSelectors.getLanguagePrefix(store.getState()),
      ...(body && { 'Content-Type': 'application/json' }),
      ...(token && { Authorization: `Bearer ${token}` }),
    },
    body: body && JSON.stringify(body),
    timeout: ENGAGEMENT_TIMEOUT,
  });
  const record = response.ok ? await response.json() : undefined;
  if (!isRecord(record)) throw new Error(`/${segments[0]} failed with status ${response.status}`);
  return record;
}
