import { createProtectedStore } from './createProtectedStore';

const entries = new Map<string, string>();
let room = Number.POSITIVE_INFINITY;

const keychain = {
  get: async (key: string) => entries.get(key) ?? null,
  set: async (key: string, value: string) => {
    if (Buffer.byteLength(value) > 2048) throw new Error('The value is too long');
    if (entries.size >= room && !entries.has(key)) throw new Error('The keychain is full');
    entries.set(key, value);
  },
  remove: async (key: string) => void entries.delete(key),
};

function open(installation = 'first') {
  return createProtectedStore(keychain, async () => installation);
}

const long = 'abcdefghij'.repeat(500);

beforeEach(() => {
  entries.clear();
  room = Number.POSITIVE_INFINITY;
});

test.each([
  ['an empty text', ''],
  ['a PIN', '1234'],
  ['a long token', long],
  ['a long text of wide characters', '密码🔑'.repeat(400)],
  ['quotes and line breaks', '"\n\\'.repeat(700)],
])('round-trips %s and leaves no entries after removal', async (_name, value) => {
  const store = open();
  await store.set('key', value);
  expect(await open().get('key')).toBe(value);
  await store.remove('key');
  expect(await store.get('key')).toBeNull();
  expect(entries.size).toBe(0);
});

test('keeps the last of concurrent writes intact', async () => {
  const store = open();
  const other = long.toUpperCase();
  await Promise.all([store.set('key', long), store.set('key', other)]);
  expect(await store.get('key')).toBe(other);
  await store.set('key', 'short');
  expect(entries.size).toBe(1);
});

test('reads a secret from the keychain only once', async () => {
  await open().set('key', long);
  const read = jest.spyOn(keychain, 'get');
  const store = open();
  for (const _ of [1, 2, 3]) expect(await store.get('key')).toBe(long);
  const { length } = read.mock.calls;
  await store.get('key');
  await store.set('key', 'new');
  await store.get('key');
  // One extra read, to find the chunks that the new value replaces.
  expect(read).toHaveBeenCalledTimes(length + 1);
});

test('keeps what a full device refuses in memory, and nothing outdated for the next launch', async () => {
  const store = open();
  await store.set('token', long);
  await store.set('pin', '1234');
  room = entries.size + 1;
  await expect(store.set('token', long.toUpperCase())).rejects.toThrow('full');
  expect(await store.get('token')).toBe(long.toUpperCase());
  expect(await open().get('token')).toBeNull();
  expect(await open().get('pin')).toBe('1234');
  expect(entries.size).toBe(1);
});

test('a refused write of the stored value leaves it', async () => {
  await open().set('pin', '1234');
  jest.spyOn(keychain, 'set').mockRejectedValueOnce(new Error('The keychain is full'));
  await expect(open().set('pin', '1234')).rejects.toThrow('full');
  expect(await open().get('pin')).toBe('1234');
});

test('does not expose secrets from a previous installation', async () => {
  await open('first').set('key', long);
  expect(await open('second').get('key')).toBeNull();
  expect(entries.size).toBe(0);
});
