import { Emitter } from '#/lib/Emitter';
import type { TextStore } from '#/platform/keyValueStore/types';
import { createMemoryTextStore } from '#/platform/textStore/createMemoryTextStore';
import { toTextStore } from '#/platform/textStore/toTextStore';
import { openEncryptedStore } from './openEncryptedStore';
import { replaceSecret } from './replaceSecret';
import type { ProtectedStore } from './types';

let opened: Promise<TextStore> | undefined;
/** Values that the browser hasn't stored yet, or has refused. Tabs share them. */
const unsaved = new Map<string, string | null>();
/** Read cache: every request needs the session tokens. */
const known = new Map<string, Promise<string | null>>();
let otherTabs: BroadcastChannel | undefined;
const changes = new Emitter<string>();
/** Another tab's change may be stored before its notification arrives. */
let lockedTasks = 0;

type Message =
  | { type: 'request' }
  | { type: 'response'; secrets: typeof unsaved }
  /** The value is undefined if the browser has stored or removed it. */
  | { type: 'change'; key: string; value: string | null | undefined };

const responses = new Emitter<typeof unsaved>();

/** A browser may suspend the tab that holds the lock, and the others must not wait for it. */
const LOCK_TIMEOUT = 15_000;
const RESPONSE_TIMEOUT = 500;

/** Held by tabs with unsaved secrets. Without it, a new tab has nothing to wait for. */
const UNSAVED_LOCK = 'unsaved secrets';
let hasUnsavedLock = false;

/** Until the tab closes, because what it has saved since is news to the others, too. */
function holdUnsavedLock(): void {
  if (hasUnsavedLock) return;
  hasUnsavedLock = true;
  navigator.locks
    .request(UNSAVED_LOCK, { mode: 'shared' }, () => new Promise(() => {}))
    .catch(() => {});
}

function forget(key: string): void {
  known.delete(key);
  changes.emit(key);
}

function applyChange(key: string, value: string | null | undefined): void {
  if (value === undefined) unsaved.delete(key);
  else {
    unsaved.set(key, value);
    holdUnsavedLock();
  }
  forget(key);
}

const send = (message: Message): void => otherTabs?.postMessage(message);

function handleMessage({ data }: MessageEvent<Message>): void {
  if (data.type === 'request') send({ type: 'response', secrets: unsaved });
  else if (data.type === 'response') responses.emit(data.secrets);
  else applyChange(data.key, data.value);
}

/** Returns when this tab has every secret that others couldn't save. */
async function receiveUnsaved(): Promise<void> {
  if (!otherTabs) return;
  const { held = [] } = await navigator.locks.query();
  const holders = held.filter(({ name }) => name === UNSAVED_LOCK).length;
  if (holders <= Number(hasUnsavedLock)) return;
  await new Promise<void>(resolve => {
    const finish = () => {
      subscription.remove();
      clearTimeout(timer);
      resolve();
    };
    const timer = setTimeout(finish, RESPONSE_TIMEOUT);
    const subscription = responses.on(secrets => {
      // Earlier changes have arrived before the response.
      for (const [key, value] of secrets) if (!unsaved.has(key)) applyChange(key, value);
      finish();
    });
    send({ type: 'request' });
  });
}

async function connect(): Promise<TextStore> {
  const store = await openEncryptedStore();
  otherTabs = new BroadcastChannel('secrets');
  otherTabs.onmessage = handleMessage;
  // A page in the back/forward cache receives no messages.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) for (const key of [...known.keys()]) forget(key);
  });
  await receiveUnsaved();
  return store;
}

/**
 * Without browser storage or encryption, secrets stay in this tab's memory: they are never stored in
 * plain text.
 */
function open(): Promise<TextStore> {
  opened ??= connect().catch(() => toTextStore(createMemoryTextStore()));
  return opened;
}

async function read(key: string): Promise<string | null> {
  try {
    const store = await open();
    return unsaved.has(key) ? (unsaved.get(key) ?? null) : await store.get(key);
  } catch (error) {
    known.delete(key);
    throw error;
  }
}

async function change(key: string, value: string | null): Promise<void> {
  unsaved.set(key, value);
  try {
    const store = await open();
    await (value === null ? store.remove(key) : replaceSecret(store, key, value));
    if (unsaved.get(key) === value) unsaved.delete(key);
  } finally {
    if (unsaved.has(key)) holdUnsavedLock();
    // Also invalidates anything read during the write.
    known.delete(key);
    send({ type: 'change', key, value: unsaved.get(key) });
  }
}

async function runLocked<Result>(mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  const run = async () => {
    lockedTasks += 1;
    try {
      await receiveUnsaved();
      return await task();
    } finally {
      lockedTasks -= 1;
    }
  };
  // Browsers offer locks to secure pages only.
  if (!navigator.locks) return run();
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), LOCK_TIMEOUT);
  let isStarted = false;
  try {
    return await navigator.locks.request('secrets', { mode, signal: waiting.signal }, () => {
      isStarted = true;
      clearTimeout(timer);
      return run();
    });
  } catch (error) {
    if (isStarted) throw error;
    return run();
  } finally {
    clearTimeout(timer);
  }
}

/** Secrets, encrypted in IndexedDB. */
export const protectedStore: ProtectedStore = {
  get(key) {
    const reading = (!lockedTasks && known.get(key)) || read(key);
    known.set(key, reading);
    return reading;
  },
  set: change,
  remove: key => change(key, null),
  runExclusively: task => runLocked('exclusive', task),
  runShared: task => runLocked('shared', task),
  onChangeElsewhere: listener => changes.on(listener),
};
