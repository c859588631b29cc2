import type { TextStore } from '#/platform/keyValueStore/types';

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
  const known = new Map<string, string | null>();
  let writes = 0;
  let last: Promise<unknown> = Promise.resolve();

  /** Serialises operations, so that no read sees a partly written value. */
  function inTurn<Result>(operation: () => Promise<Result>): Promise<Result> {
    const result = last.then(operation, operation);
    last = result.catch(() => {});
    return result;
  }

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
    if (texts.length === 1) {
      await keychain.set(key, JSON.stringify({ installation, value }));
    } else {
      // Fresh keys keep the previous value intact until the entry points to the new one.
      writes += 1;
      const write = `${Date.now()}.${writes}`;
      const parts = texts.map((_, index) => `${key}.${write}.${index}`);
      for (const [index, part] of parts.entries()) await keychain.set(part, texts[index] ?? '');
      await keychain.set(key, JSON.stringify({ installation, parts }));
    }
    await removeParts(former);
  }

  return {
    get: key =>
      inTurn(async () => {
        if (!known.has(key)) known.set(key, await get(key));
        return known.get(key) ?? null;
      }),
    set: (key, value) =>
      inTurn(async () => {
        // Invalidate first: after a failed write the stored value is unknown.
        known.delete(key);
        await set(key, value);
        known.set(key, value);
      }),
    remove: key =>
      inTurn(async () => {
        known.delete(key);
        await remove(key);
      }),
  };
}
