import { crypto } from '#/platform/crypto';
import { fetchBytes } from '#/platform/transport';

/** Start-up waits for the tab icons and must not hang on them. */
const TIMEOUT = 10_000;
/** Start-up fetches the menu twice; it must wait for an unresponsive host only once. */
const BACK_OFF = 60_000;

const skippedUntil = new Map<string, number>();

/** Fetches an image as a data URL. Returns an empty string on failure. */
export async function imageUrlToBase64(url: string): Promise<string> {
  const startedAt = Date.now();
  if (startedAt < (skippedUntil.get(url) ?? 0)) return '';
  try {
    const { type, bytes } = await fetchBytes(url, TIMEOUT);
    return `data:${type};base64,${crypto.base64(bytes)}`;
  } catch {
    // A quick failure is cheap to retry.
    if (Date.now() - startedAt > TIMEOUT / 2) skippedUntil.set(url, Date.now() + BACK_OFF);
    return '';
  }
}
