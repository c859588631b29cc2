import { browserDatabase } from '#/platform/browser/database';
import { base64 } from './base64';
import { hexadecimal } from './hexadecimal';
import type { CryptoModule } from './types';

const browserCrypto = globalThis.crypto;

async function sha256(bytes: Uint8Array<ArrayBuffer>): Promise<string> {
  return hexadecimal(await browserCrypto.subtle.digest('SHA-256', bytes));
}

/** `crypto.randomUUID` requires a secure context; `getRandomValues` doesn't. */
function randomId(): string {
  const bytes = browserCrypto.getRandomValues(new Uint8Array(16));
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  return hexadecimal(bytes.buffer).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

export const crypto: CryptoModule = {
  sha256: text => sha256(new TextEncoder().encode(text)),
  sha256OfFile: async path => {
    const content = await browserDatabase.get('files', path);
    if (!(content instanceof Uint8Array)) throw new Error('The file does not exist');
    return sha256(new Uint8Array(content));
  },
  randomId,
  base64,
};
