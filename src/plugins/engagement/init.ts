import { asText } from '#/lib/untrusted';
import { engagementSession } from './engagementSession';
import { request } from './request';
import type { EngagementProfile } from './types';

interface InitOptions {
  clientId: string;
  accessToken?: string;
  /** For a new profile. */
  nickName?: string;
  storageStrategy: {
    get(): EngagementProfile | undefined;
    set(profile: EngagementProfile): void;
  };
}

async function loadProfile({ clientId, accessToken, nickName, storageStrategy }: InitOptions) {
  const token = accessToken || storageStrategy.get()?.access_token;
  const record = token
    ? await request(['profiles', clientId, 'me'], { token })
    : await request(['profiles', clientId], { body: { nickname: nickName }, token: null });
  const id = asText(record['id']);
  const access_token = token ?? asText(record['access_token']);
  if (!id || !access_token) throw new Error('The response holds no profile');
  return { id, nickname: asText(record['nickname']) ?? '', access_token };
}

/** Signs in with the token's profile, else the stored one, else a new one. A failure signs out. */
export async function init(options: InitOptions): Promise<EngagementProfile> {
  const { state } = engagementSession;
  const { generation } = state.get();
  const isCurrent = () => state.get().generation === generation;
  try {
    const profile = await loadProfile(options);
    if (!isCurrent()) throw new Error('The user changed while signing in');
    options.storageStrategy.set(profile);
    state.set({ generation, clientId: options.clientId, profile });
    return profile;
  } catch (error) {
    if (isCurrent()) state.set({ generation });
    throw error;
  }
}
