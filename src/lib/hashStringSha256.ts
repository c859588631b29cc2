import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils';

/** Hashes the trimmed, lower-cased text, so that two spellings of an email address match. */
export function hashStringSha256(text?: string | null): string | undefined {
  const normalized = text?.trim().toLowerCase();
  return normalized ? bytesToHex(sha256(utf8ToBytes(normalized))) : undefined;
}
