import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { File } from 'expo-file-system';
import { base64 } from './base64';
import type { CryptoModule } from './types';

export const crypto: CryptoModule = {
  sha256: text => digestStringAsync(CryptoDigestAlgorithm.SHA256, text),
  sha256OfFile: path => new File(path).digest('SHA-256'),
  randomId: () => randomUUID(),
  base64,
};
