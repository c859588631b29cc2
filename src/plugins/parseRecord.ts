import { isRecord } from '#/lib/isRecord';

/** Undefined unless the string is the JSON of an object. */
export function parseRecord(json: string): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(json);
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
