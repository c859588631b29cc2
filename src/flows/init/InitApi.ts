import { replaceApiVersion } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { InitRequest, InitResponse } from './types';

export const InitApi = {
  /** Resolves to undefined if the response isn't an object. */
  async init({ tokens, queryParams }: InitRequest): Promise<InitResponse | undefined> {
    const client = http();
    const url = `${replaceApiVersion(client.baseUrl, 'v1')}/init?${queryParams}`;
    const { parsedData } = await client.get<InitResponse | undefined>(url, {
      headers: { Authorization: `Mixed ${tokens.authorisationToken} ${tokens.refreshToken}` },
      useAuth: false,
    });
    return typeof parsedData === 'object' ? (parsedData ?? undefined) : undefined;
  },
};
