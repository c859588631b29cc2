import { files } from '#/platform/files';
import { isE2E } from './environment';

/** Writes data to a file for the end-to-end harness to read. */
export function saveE2EJsonData(name: string, data: unknown): void {
  if (!isE2E()) return;
  const file = `${files.folders.caches}${name}.json`;
  Promise.resolve()
    .then(() => files.write(file, JSON.stringify(data)))
    // A failed write must not break the test run.
    .catch(() => {});
}
