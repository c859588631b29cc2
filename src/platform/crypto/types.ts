export interface CryptoFacility {
  /** Of the text's UTF-8 bytes, as 64 hexadecimal digits. */
  sha256(text: string): Promise<string>;
  sha256OfFile(path: string): Promise<string>;
  /** A random UUID from a secure source. */
  randomId(): string;
  /** Texts count as UTF-8. */
  base64(data: string | Uint8Array): string;
}
