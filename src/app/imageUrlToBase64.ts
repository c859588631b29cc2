import { crypto } from '#/platform/crypto';

/** An image as a data address; an empty text when there is no image to be had. */
export async function imageUrlToBase64(url: string): Promise<string> {
  try {
    const response = await fetch(url);
    if (!response.ok) return '';
    const type = response.headers.get('content-type')?.split(';')[0] ?? '';
    const bytes = new Uint8Array(await response.arrayBuffer());
    return `data:${type};base64,${crypto.base64(bytes)}`;
  } catch {
    return '';
  }
}
