import { crypto } from '#/platform/crypto';
import { fetchBytes } from '#/platform/transport';

/** Start-up waits for the tab icons and must not hang on them. */
const TIMEOUT = 10_000;

/** Fetches an image as a data URL. Returns an empty string on failure. */
export async function imageUrlToBase64(url: string): Promise<string> {
  try {
    const { type, bytes } = await fetchBytes(url, TIMEOUT);
    return `data:${type};base64,${crypto.base64(bytes)}`;
  } catch {
    return '';
  }
}
