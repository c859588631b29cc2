import { crypto } from '#/platform/crypto';
import { fetchBytes } from '#/platform/transport';

/** Start-up waits for the icons of its tabs, and must go on without them. */
const TIMEOUT = 10_000;

/** An image as a data address; an empty text when there is no image to be had. */
export async function imageUrlToBase64(url: string): Promise<string> {
  try {
    const { type, bytes } = await fetchBytes(url, TIMEOUT);
    return `data:${type};base64,${crypto.base64(bytes)}`;
  } catch {
    return '';
  }
}
