import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { keyValueStore } from '#/platform/keyValueStore';
import { protectedStore } from '#/platform/protectedStore';
import type { AccountState, UserPreferenceRecord } from '#/profiles/account/types';
import { getSessionUser } from '#/session/authentication/selectors';
import { decode } from '#/session/decode';
import { getAccountId, toViewer } from '#/session/viewer';
import type { RootState } from './rootReducer';

export const SAVED_SLICES = ['account', 'lab', 'menu', 'services', 'settings'] as const;
export type SavedSlice = (typeof SAVED_SLICES)[number];
export type SavedState = Partial<Pick<RootState, SavedSlice>>;

/** Slices with one viewer's data. They are saved with their owner, and restored for nobody else. */
const PERSONAL_SLICES: SavedSlice[] = ['account', 'menu'];

/** A record, because earlier versions expect one in each field of `account`. */
interface Owner {
  /**
   * The viewer, or the account if an earlier version saved the data. Undefined for a guest, null if
   * it may be anybody's.
   */
  sub?: string | null;
}

/** Preferences that are credentials. They go to secure storage, never into the serialised slice. */
const CREDENTIALS = ['parentalPin', 'pluginAccessTokens', 'videoOverlayToken'] as const;

const sliceKey = (slice: SavedSlice) => `store.${slice}`;
const credentialKey = (name: string) => `store.account.${name}`;

const getStoredUser = async () => decode(await protectedStore.get(StorageKeys.AUTH_TOKEN));

const save = (slice: SavedSlice, value: object) =>
  keyValueStore.set(sliceKey(slice), JSON.stringify(value));

function withPreferences(account: AccountState, data: UserPreferenceRecord): AccountState {
  return { ...account, userPreferences: { ...account.userPreferences, data } };
}

/** Deletes credentials that the slice no longer has, or the next user would inherit them. */
async function storeCredential(name: string, credential: string | undefined): Promise<void> {
  if (credential) await protectedStore.set(credentialKey(name), credential);
  else await protectedStore.remove(credentialKey(name));
}

/** Writes the non-secret part even if storing a credential fails, so that no stale data remains. */
async function writeAccount(account: AccountState, sub: string | undefined): Promise<void> {
  const preferences = { ...account.userPreferences?.data };
  const kept = await Promise.allSettled(
    CREDENTIALS.map(name => storeCredential(name, preferences[name])),
  );
  const failure = kept.find(({ status }) => status === 'rejected');
  for (const name of CREDENTIALS) delete preferences[name];
  const plain = account.userPreferences?.data ? withPreferences(account, preferences) : account;
  // After a failure, the stored credentials may still be the previous user's.
  const owner: Owner = { sub: failure ? null : sub };
  await save('account', { ...plain, owner });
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

/** Keeps what a purge would have left, had the app not been closed before it was saved. */
async function purgeAccount({ userPreferences }: AccountState): Promise<AccountState> {
  const account = withPreferences({}, { language: userPreferences?.data?.language });
  await writeAccount(account, toViewer(await getStoredUser()));
  return account;
}

export async function writeSlice(slice: SavedSlice, state: RootState): Promise<void> {
  if (!PERSONAL_SLICES.includes(slice)) return save(slice, state[slice]);
  const sub = toViewer(getSessionUser(state));
  // Another browser tab has changed the user or profile, so this one is about to restart.
  if (sub !== toViewer(await getStoredUser())) return;
  if (slice === 'account') await writeAccount(state.account, sub);
  else await save(slice, { ...state[slice], owner: { sub } satisfies Owner });
}

async function readSlice(slice: SavedSlice): Promise<SavedState> {
  try {
    const text = await keyValueStore.get(sliceKey(slice));
    const saved = text && JSON.parse(text);
    if (!saved) return {};
    if (!PERSONAL_SLICES.includes(slice)) return { [slice]: saved };
    const { owner, ...value }: { owner?: Owner } = saved;
    const user = await getStoredUser();
    // The earliest versions saved no owner.
    const isOwn = !owner || owner.sub === toViewer(user) || owner.sub === getAccountId(user);
    if (slice === 'account') {
      return { account: await (isOwn ? restoreCredentials(value) : purgeAccount(value)) };
    }
    if (isOwn) return { [slice]: value };
    await keyValueStore.remove(sliceKey(slice));
    return {};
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
