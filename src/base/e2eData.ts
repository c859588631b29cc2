import { files } from '#/platform/files';
import { isE2E } from './environment';

/** Leaves data where the harness of an automated run reads it. */
export function saveE2EJsonData(name: string, data: unknown): void {
  if (!isE2E()) return;
  const file = `${files.folders.caches}${name}.json`;
  Promise.resolve()
    .then(() => files.write(file, JSON.stringify(data)))
    // The run goes on without its record.
    .catch(() => {});
}
