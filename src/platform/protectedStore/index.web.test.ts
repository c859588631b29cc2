import type { ProtectedStore } from './types';

const mockTables = new Map<string, unknown>();
let mockIsRefusing = false;
let mockIsFull = false;

jest.mock('#/platform/browser/database', () => ({
  browserDatabase: {
    get: async (table: string, key: string) => {
      if (mockIsRefusing) throw new Error('This window keeps nothing');
      return mockTables.get(`${table}/${key}`);
    },
    set: async (table: string, key: string, value: unknown) => {
      if (mockIsRefusing || mockIsFull) throw new Error('This window keeps nothing');
      mockTables.set(`${table}/${key}`, value);
    },
    keep: async (table: string, key: string, value: unknown) => {
      mockTables.set(`${table}/${key}`, value);
      return value;
    },
    remove: async (table: string, key: string) => void mockTables.delete(`${table}/${key}`),
  },
}));

const returnToPage = new Set<(event: { persisted: boolean }) => void>();
Object.assign(globalThis, {
  addEventListener: (_type: string, listener: () => void) => returnToPage.add(listener),
});

/** A BroadcastChannel notifies every tab except the sender. */
const pages = new Set<{ onmessage?: (message: { data: unknown }) => void }>();
Object.assign(globalThis, {
  BroadcastChannel: class {
    onmessage?: (message: { data: unknown }) => void;
    constructor() {
      if (mockIsRefusing) throw new Error('This window shares nothing');
      pages.add(this);
    }
    postMessage(data: unknown) {
      for (const page of pages) if (page !== this) page.onmessage?.({ data });
    }
  },
});

/** Returns the store of a newly opened tab. */
function openPage(): ProtectedStore {
  let store: ProtectedStore | undefined;
  jest.isolateModules(() => {
    store = require('./index.web').protectedStore;
  });
  if (!store) throw new Error('No store');
  return store;
}

async function closePages(): Promise<void> {
  pages.clear();
  await navigator.locks.request('unsaved secrets', { steal: true }, () => {});
}

beforeEach(async () => {
  await closePages();
  mockTables.clear();
  mockIsRefusing = false;
  mockIsFull = false;
});

test('persists a secret across reloads, encrypted with a non-extractable key', async () => {
  await openPage().set('authToken', 'my secret');
  const key = mockTables.get('keys/secrets') as CryptoKey;
  const { text } = mockTables.get('secrets/authToken') as { text: ArrayBuffer };

  expect(key.extractable).toBe(false);
  expect(Buffer.from(text).toString()).not.toContain('secret');
  expect(await openPage().get('authToken')).toBe('my secret');
  expect(await openPage().get('refresh')).toBeNull();
});

test('caches a secret until this or another tab changes it', async () => {
  const page = openPage();
  await page.set('authToken', 'first');
  expect(await page.get('authToken')).toBe('first');
  const kept = mockTables.get('secrets/authToken');
  mockTables.delete('secrets/authToken');
  expect(await page.get('authToken')).toBe('first');
  mockTables.set('secrets/authToken', kept);

  const other = openPage();
  await other.set('authToken', 'second');
  expect(await page.get('authToken')).toBe('second');
  await page.remove('authToken');
  expect(await other.get('authToken')).toBeNull();
});

test('treats a secret as missing when its key is gone', async () => {
  await openPage().set('authToken', 'my secret');
  mockTables.delete('keys/secrets');
  expect(await openPage().get('authToken')).toBeNull();
});

test('keeps secrets in memory when browser storage is unavailable', async () => {
  mockIsRefusing = true;
  const page = openPage();
  await page.set('authToken', 'my secret');
  expect(await page.get('authToken')).toBe('my secret');
  expect(await openPage().get('authToken')).toBeNull();
});

test('keeps a token in memory if the browser is full, and no outdated one for the next launch', async () => {
  const page = openPage();
  await page.set('authToken', 'first');
  mockIsFull = true;
  await expect(page.set('authToken', 'second')).rejects.toThrow();
  expect(await page.get('authToken')).toBe('second');
  await closePages();
  expect(await openPage().get('authToken')).toBeNull();
});

test('tabs share a token that the browser has no space for', async () => {
  const [one, other] = [openPage(), openPage()];
  await one.set('refresh', 'first');
  expect(await other.get('refresh')).toBe('first');
  mockIsFull = true;
  await expect(one.set('refresh', 'second')).rejects.toThrow();
  expect(await other.get('refresh')).toBe('second');
  expect(await openPage().get('refresh')).toBe('second');

  mockIsFull = false;
  await other.set('refresh', 'third');
  expect(await one.get('refresh')).toBe('third');
  expect(await openPage().get('refresh')).toBe('third');
});

test('a page that returns from the back/forward cache notices what it has missed', async () => {
  const page = openPage();
  await page.set('authToken', 'first');
  expect(await page.get('authToken')).toBe('first');
  const cached = [...pages];
  pages.clear();
  await openPage().set('authToken', 'second');
  for (const channel of cached) pages.add(channel);

  const changed = jest.fn();
  page.onChangeElsewhere(changed);
  for (const show of returnToPage) show({ persisted: true });
  expect(changed).toHaveBeenCalledWith('authToken');
  expect(await page.get('authToken')).toBe('second');
});

test('tabs that spend the same single-use token take turns, and the second sees the new one', async () => {
  const tabs = [openPage(), openPage()];
  await tabs[0]?.set('refresh', '0');
  await Promise.all(tabs.map(tab => tab.get('refresh')));
  // A notification may arrive late, when the other tab already has the lock.
  for (const page of pages) page.onmessage = undefined;
  const spent: (string | null)[] = [];
  await Promise.all(
    tabs.map(tab =>
      tab.runExclusively(async () => {
        const token = await tab.get('refresh');
        spent.push(token);
        await tab.set('refresh', `${Number(token) + 1}`);
      }),
    ),
  );
  expect(spent).toEqual(['0', '1']);
});

test('tabs run shared tasks side by side, but none beside an exclusive one', async () => {
  const [one, other] = [openPage(), openPage()];
  const log: string[] = [];
  const run = (name: string) => async () => {
    log.push(`${name} starts`);
    await new Promise(setImmediate);
    log.push(`${name} ends`);
  };
  await Promise.all([
    one.runShared(run('a')),
    other.runShared(run('b')),
    one.runExclusively(run('c')),
  ]);
  expect(log).toEqual(['a starts', 'b starts', 'a ends', 'b ends', 'c starts', 'c ends']);
});
