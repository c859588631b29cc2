export interface CryptoModule {
  /** Hashes the string's UTF-8 bytes; returns 64 hex digits. */
  sha256(text: string): Promise<string>;
  sha256OfFile(path: string): Promise<string>;
  /** A cryptographically secure random UUID. */
  randomId(): string;
  /** Strings are encoded as UTF-8. */
  base64(data: string | Uint8Array): string;
}
