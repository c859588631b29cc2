import { LoggerService } from '#/base/logging/LoggerService';
import { keyValueStore } from '#/platform/keyValueStore';
import { protectedStore } from '#/platform/protectedStore';
import type { AccountState, UserPreferenceRecord } from '#/profiles/account/types';
import type { RootState } from './rootReducer';

export const SAVED_SLICES = ['account', 'lab', 'menu', 'services', 'settings'] as const;
export type SavedSlice = (typeof SAVED_SLICES)[number];
export type SavedState = Partial<Pick<RootState, SavedSlice>>;

/** Preferences that are credentials. They go to secure storage, never into the serialised slice. */
const CREDENTIALS = ['parentalPin', 'pluginAccessTokens', 'videoOverlayToken'] as const;

const sliceKey = (slice: SavedSlice) => `store.${slice}`;
const credentialKey = (name: string) => `store.account.${name}`;

function withPreferences(account: AccountState, data: UserPreferenceRecord): AccountState {
  return { ...account, userPreferences: { ...account.userPreferences, data } };
}

/** Deletes credentials that the slice no longer has, or the next user would inherit them. */
async function storeCredential(name: string, credential: string | undefined): Promise<void> {
  if (credential) await protectedStore.set(credentialKey(name), credential);
  else await protectedStore.remove(credentialKey(name));
}

/** Writes the non-secret part even if storing a credential fails, so that no stale data remains. */
async function writeAccount(account: AccountState): Promise<void> {
  const preferences = { ...account.userPreferences?.data };
  const kept = await Promise.allSettled(
    CREDENTIALS.map(name => storeCredential(name, preferences[name])),
  );
  for (const name of CREDENTIALS) delete preferences[name];
  const plain = account.userPreferences?.data ? withPreferences(account, preferences) : account;
  await keyValueStore.set(sliceKey('account'), JSON.stringify(plain));
  const failure = kept.find(({ status }) => status === 'rejected');
  if (failure) throw (failure as PromiseRejectedResult).reason;
}

async function restoreCredentials(account: AccountState): Promise<AccountState> {
  const preferences = { ...account.userPreferences?.data };
  await Promise.all(
    CREDENTIALS.map(async name => {
      const credential = await protectedStore.get(credentialKey(name));
      if (credential) preferences[name] = credential;
    }),
  );
  return withPreferences(account, preferences);
}

export async function writeSlice(slice: SavedSlice, state: RootState): Promise<void> {
  if (slice === 'account') await writeAccount(state.account);
  else await keyValueStore.set(sliceKey(slice), JSON.stringify(state[slice]));
}

async function readSlice(slice: SavedSlice): Promise<SavedState> {
  try {
    const text = await keyValueStore.get(sliceKey(slice));
    const value = text && JSON.parse(text);
    if (!value) return {};
    return { [slice]: slice === 'account' ? await restoreCredentials(value) : value };
  } catch (payload) {
    // Falls back to the slice's initial state, as on first launch.
    LoggerService.logError({ message: `Store:readSlice:${slice}`, payload });
    return {};
  }
}

/** Reads the persisted slices, omitting those that are missing or unreadable. */
export async function readSlices(): Promise<SavedState> {
  const slices = await Promise.all(SAVED_SLICES.map(readSlice));
  return Object.assign({}, ...slices);
}
