import { browserDatabase } from '#/platform/browser/database';
import type { TextStore } from '#/platform/keyValueStore/types';
import { createTextMemory } from '#/platform/textStore/createTextMemory';
import { toTextStore } from '#/platform/textStore/toTextStore';

interface Secret {
  vector: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const keyName = 'secrets';
const algorithm = 'AES-GCM';

/** The key can be used by this page and read by nobody, not even by the page. */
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
        // Written under a key that is gone: nobody will ever read it again.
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
/** What has been read: every request asks for the session's tokens. */
const known = new Map<string, Promise<string | null>>();
/** Pages tell each other what they change. */
let pages: BroadcastChannel | undefined;

/** Where the browser keeps or encrypts nothing, secrets last as long as the page: never in the clear. */
function open(): Promise<TextStore> {
  if (!pages) {
    pages = new BroadcastChannel('secrets');
    pages.onmessage = ({ data }) => known.delete(data);
  }
  opened ??= openKey().then(encryptedStore, () => toTextStore(createTextMemory()));
  return opened;
}

async function read(key: string): Promise<string | null> {
  try {
    return await (await open()).get(key);
  } catch (error) {
    known.delete(key);
    throw error;
  }
}

async function change(key: string, write: (store: TextStore) => Promise<void>): Promise<void> {
  try {
    await write(await open());
  } finally {
    // Also what was read while it changed.
    known.delete(key);
    pages?.postMessage(key);
  }
}

/** Secrets, encrypted in the browser's database. */
export const protectedStore: TextStore = {
  get(key) {
    const reading = known.get(key) ?? read(key);
    known.set(key, reading);
    return reading;
  },
  set: (key, value) => change(key, store => store.set(key, value)),
  remove: key => change(key, store => store.remove(key)),
};
