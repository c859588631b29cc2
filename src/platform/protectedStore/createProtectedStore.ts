import { createSerialQueue } from '#/lib/createSerialQueue';
import type { TextStore } from '#/platform/keyValueStore/types';
import { replaceSecret } from './replaceSecret';

// Some iPhones refuse entries above about 2 KB. A character takes up to three bytes.
const asciiLimit = 1800;
const limit = 600;

interface Entry {
  /**
   * The installation that wrote it: the keychain survives an uninstall, but the secrets must not.
   */
  installation: string;
  value?: string;
  /** Keys of the entries that hold the chunks of a long value. */
  parts?: string[];
}

function split(value: string): string[] {
  const isAscii = /^[ -~]*$/.test(value);
  return value.match(new RegExp(`[^]{1,${isAscii ? asciiLimit : limit}}`, 'g')) ?? [''];
}

function parse(text: string | null): Entry | undefined {
  if (!text) return undefined;
  try {
    return JSON.parse(text) as Entry;
  } catch {
    return undefined;
  }
}

/** A secret store on top of the native keychain, which only accepts short values. */
export function createProtectedStore(
  keychain: TextStore,
  getInstallation: () => Promise<string>,
): TextStore {
  /** Cache: the session tokens are read on every request and every app state change. */
  const known = new Map<string, Promise<string | null>>();
  const runInTurn = createSerialQueue();
  let writes = 0;

  async function removeParts(entry: Entry | undefined): Promise<void> {
    for (const part of entry?.parts ?? []) await keychain.remove(part);
  }

  async function remove(key: string): Promise<void> {
    const entry = parse(await keychain.get(key));
    await keychain.remove(key);
    await removeParts(entry);
  }

  async function get(key: string): Promise<string | null> {
    const entry = parse(await keychain.get(key));
    if (!entry) return null;
    if (entry.installation !== (await getInstallation())) {
      await remove(key);
      return null;
    }
    if (!entry.parts) return entry.value ?? null;
    const parts = await Promise.all(entry.parts.map(part => keychain.get(part)));
    return parts.includes(null) ? null : parts.join('');
  }

  async function set(key: string, value: string): Promise<void> {
    const installation = await getInstallation();
    const former = parse(await keychain.get(key));
    const texts = split(value);
    // Fresh keys keep the previous value intact until the entry points to the new one.
    writes += 1;
    const id = `${key}.${Date.now()}.${writes}`;
    const parts = texts.length > 1 ? texts.map((_, index) => `${id}.${index}`) : [];
    try {
      for (const [index, part] of parts.entries()) await keychain.set(part, texts[index] ?? '');
      const content = parts.length > 0 ? { parts } : { value };
      await keychain.set(key, JSON.stringify({ installation, ...content }));
    } catch (error) {
      await removeParts({ installation, parts });
      throw error;
    }
    await removeParts(former);
  }

  const entries = { get, set, remove };

  function change(key: string, value: string | null): Promise<void> {
    const reading = known.get(key);
    known.set(key, Promise.resolve(value));
    return runInTurn(async () => {
      // A read under way would see a partly written value.
      await reading?.catch(() => {});
      await (value === null ? remove(key) : replaceSecret(entries, key, value));
    });
  }

  return {
    get(key) {
      const reading = known.get(key) ?? get(key);
      known.set(key, reading);
      reading.catch(() => known.get(key) === reading && known.delete(key));
      return reading;
    },
    set: change,
    remove: key => change(key, null),
  };
}
