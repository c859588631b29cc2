import { browserDatabase } from '#/platform/browser/database';
import type { TextStore } from '#/platform/keyValueStore/types';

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

/** Secrets, encrypted in IndexedDB. Rejects without browser storage or encryption. */
export async function openEncryptedStore(): Promise<TextStore> {
  const key = await openKey();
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
