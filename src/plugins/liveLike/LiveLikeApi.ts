import { isRecord } from '#/lib/isRecord';
import { createSanitizer } from '#/lib/untrusted';
import { transport } from '#/platform/transport';
import { http } from '#/realm/DependencyManager';
import type { RequestError } from '#/realm/http/types';
import { ENGAGEMENT_TIMEOUT, getEngagementUrl } from '../engagement/request';

export interface Program {
  id?: string;
  chat_rooms?: { id?: string; title?: string; visibility?: string }[];
  leaderboards?: { id?: string; name?: string }[];
}

const sanitize = createSanitizer({
  recordList: ['chat_rooms', 'leaderboards'],
  text: ['id', 'name', 'title'],
});

export const LiveLikeApi = {
  /** Resolves to undefined if there is no such programme. */
  async getProgramByCustomId(clientId: string, customId: string): Promise<Program | undefined> {
    const url = getEngagementUrl(['program-by-custom-id', clientId, customId]);
    try {
      const { parsedData } = await http().get(url, { useAuth: false });
      return isRecord(parsedData) ? sanitize(parsedData as Program) : undefined;
    } catch (error) {
      if ((error as Partial<RequestError>).response?.status === 404) return undefined;
      throw error;
    }
  },

  /** Bypasses the HTTP service, which would handle a refusal as an expired session. */
  createProfileByCustomId(
    clientId: string,
    apiAccessToken: string | undefined,
    customId: string,
    nickname?: string,
  ) {
    return transport(getEngagementUrl(['profile-by-custom-id', clientId, customId]), {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        ...(apiAccessToken && { Authorization: `Bearer ${apiAccessToken}` }),
      },
      body: JSON.stringify({ nickname }),
      timeout: ENGAGEMENT_TIMEOUT,
    });
  },
};
