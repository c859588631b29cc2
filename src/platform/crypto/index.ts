import { CryptoDigestAlgorithm, digest, digestStringAsync, randomUUID } from 'expo-crypto';
import { File } from 'expo-file-system';
import { base64 } from './base64';
import { hexadecimal } from './hexadecimal';
import type { CryptoModule } from './types';

export const crypto: CryptoModule = {
  sha256: text => digestStringAsync(CryptoDigestAlgorithm.SHA256, text),
  sha256OfFile: async path =>
    hexadecimal(await digest(CryptoDigestAlgorithm.SHA256, await new File(path).bytes())),
  randomId: () => randomUUID(),
  base64,
};
