import { browserDatabase } from './database';

/** A fake IDBRequest that settles after its listeners are attached. */
function response(outcome: { result?: unknown; error?: Error }) {
  const request = { ...outcome, onsuccess: () => {}, onerror: () => {} };
  queueMicrotask(() => (outcome.error ? request.onerror() : request.onsuccess()));
  return request;
}

const table = { get: () => response({ result: 'kept' }) };
const database = { onclose: () => {}, transaction: () => ({ objectStore: () => table }) };

it('reopens after a failure and after the browser closes the connection', async () => {
  const open = jest.fn(() => response({ result: database }));
  open.mockReturnValueOnce(response({ error: new Error('The browser was busy') }));
  Object.assign(globalThis, { indexedDB: { open } });
  await expect(browserDatabase.get('secrets', 'token')).rejects.toThrow('busy');
  expect(await browserDatabase.get('secrets', 'token')).toBe('kept');
  await browserDatabase.get('secrets', 'token');
  expect(open).toHaveBeenCalledTimes(2);
  database.onclose();
  expect(await browserDatabase.get('secrets', 'token')).toBe('kept');
  expect(open).toHaveBeenCalledTimes(3);
});
