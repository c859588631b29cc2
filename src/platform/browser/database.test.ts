import { browserDatabase } from './database';

/** A fake IDBRequest that settles after its listeners are attached. */
function answer(outcome: { result?: unknown; error?: Error }) {
  const request = { ...outcome, onsuccess: () => {}, onerror: () => {} };
  queueMicrotask(() => (outcome.error ? request.onerror() : request.onsuccess()));
  return request;
}

const table = { get: () => answer({ result: 'kept' }) };
const database = { onclose: () => {}, transaction: () => ({ objectStore: () => table }) };

it('reopens after a failure and after the browser closes the connection', async () => {
  const open = jest.fn(() => answer({ result: database }));
  open.mockReturnValueOnce(answer({ error: new Error('The browser was busy') }));
  Object.assign(globalThis, { indexedDB: { open } });
  await expect(browserDatabase.get('secrets', 'token')).rejects.toThrow('busy');
  expect(await browserDatabase.get('secrets', 'token')).toBe('kept');
  await browserDatabase.get('secrets', 'token');
  expect(open).toHaveBeenCalledTimes(2);
  database.onclose();
  expect(await browserDatabase.get('secrets', 'token')).toBe('kept');
  expect(open).toHaveBeenCalledTimes(3);
});
