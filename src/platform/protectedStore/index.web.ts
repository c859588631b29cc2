import { Emitter } from '#/lib/Emitter';
import { browserDatabase } from '#/platform/browser/database';
import type { TextStore } from '#/platform/keyValueStore/types';
import { createMemoryTextStore } from '#/platform/textStore/createMemoryTextStore';
import { toTextStore } from '#/platform/textStore/toTextStore';
import { replaceSecret } from './replaceSecret';
import type { ProtectedStore } from './types';

interface Secret {
  vector: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const keyName = 'secrets';
const algorithm = 'AES-GCM';

/** The key is non-extractable: the page can use it but not read it. */
async function openKey(): Promise<CryptoKey> {
  const known = await browserDatabase.get('keys', keyName);
  if (known instanceof CryptoKey) return known;
  const purposes: KeyUsage[] = ['encrypt', 'decrypt'];
  const made = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, purposes);
  const kept = await browserDatabase.keep('keys', keyName, made);
  if (kept instanceof CryptoKey) return kept;
  throw new Error('The browser keeps no keys');
}

function encryptedStore(key: CryptoKey): TextStore {
  return {
    async get(name) {
      const secret = (await browserDatabase.get('secrets', name)) as Secret | undefined;
      if (!secret) return null;
      try {
        const text = await crypto.subtle.decrypt(
          { name: algorithm, iv: secret.vector },
          key,
          secret.text,
        );
        return new TextDecoder().decode(text);
      } catch {
        // Encrypted with a key that no longer exists, so it is unrecoverable.
        return null;
      }
    },
    async set(name, value) {
      const vector = crypto.getRandomValues(new Uint8Array(12));
      const text = await crypto.subtle.encrypt(
        { name: algorithm, iv: vector },
        key,
        new TextEncoder().encode(value),
      );
      await browserDatabase.set('secrets', name, { vector, text } satisfies Secret);
    },
    remove: name => browserDatabase.remove('secrets', name),
  };
}

let opened: Promise<TextStore> | undefined;
/** Values that the browser hasn't stored yet, or has refused. */
const unsaved = new Map<string, string | null>();
/** Read cache: every request needs the session tokens. */
const known = new Map<string, Promise<string | null>>();
/** Tabs notify each other of changes. */
let pages: BroadcastChannel | undefined;
const changes = new Emitter<string>();
/** Another tab's change may be stored before its notification arrives. */
let lockedTasks = 0;

/** A browser may suspend the tab that holds the lock, and the others must not wait for it. */
const LOCK_TIMEOUT = 15_000;

/**
 * Without browser storage or encryption, secrets stay in memory: they are never stored in plain
 * text.
 */
function open(): Promise<TextStore> {
  if (!pages) {
    pages = new BroadcastChannel('secrets');
    pages.onmessage = ({ data }) => {
      unsaved.delete(data);
      known.delete(data);
      changes.emit(data);
    };
  }
  opened ??= openKey().then(encryptedStore, () => toTextStore(createMemoryTextStore()));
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
    // Also invalidates anything read during the write.
    known.delete(key);
    pages?.postMessage(key);
  }
}

async function runLocked<Result>(mode: LockMode, task: () => Promise<Result>): Promise<Result> {
  const run = async () => {
    lockedTasks += 1;
    try {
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
