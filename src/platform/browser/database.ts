/** A minimal IndexedDB key-value wrapper for the web implementations of the native stores. */
const tables = ['keys', 'secrets', 'files'] as const;
type TableName = (typeof tables)[number];

let opened: Promise<IDBDatabase> | undefined;

function settle<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** A browser without space may accept a write and only refuse to commit it. */
function commit(transaction: IDBTransaction): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

function forget(): void {
  opened = undefined;
}

/** Rejects if storage is blocked, as in some private windows. */
async function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open('phone', 1);
  request.onupgradeneeded = () => {
    for (const name of tables) request.result.createObjectStore(name);
  };
  const database = await settle(request);
  // Browsers may close the connection, e.g. when the page has been hidden for a long time.
  database.onclose = forget;
  return database;
}

async function run<Result>(
  name: TableName,
  mode: IDBTransactionMode,
  act: (table: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  opened ??= openDatabase();
  // The next call retries.
  opened.catch(forget);
  const transaction = (await opened).transaction(name, mode);
  const result = await settle(act(transaction.objectStore(name)));
  if (mode === 'readwrite') await commit(transaction);
  return result;
}

export const browserDatabase = {
  get: (name: TableName, key: string): Promise<unknown> =>
    run(name, 'readonly', table => table.get(key)),

  async set(name: TableName, key: string, value: unknown): Promise<void> {
    await run(name, 'readwrite', table => table.put(value, key));
  },

  /** Stores a value unless another tab got there first, and returns the stored value. */
  async keep(name: TableName, key: string, value: unknown): Promise<unknown> {
    await run(name, 'readwrite', table => table.add(value, key)).catch(() => {});
    return browserDatabase.get(name, key);
  },

  remove: (name: TableName, key: string): Promise<void> =>
    run(name, 'readwrite', table => table.delete(key)),

  /** Removes all keys with the given prefix. */
  removeAll: (name: TableName, start: string): Promise<void> =>
    run(name, 'readwrite', table => table.delete(IDBKeyRange.bound(start, `${start}\uffff`))),
};
