import { Chunk } from '#/lib/Chunk';
import { LoggerService } from './logging/LoggerService';

/** The browser's on-demand chunk; see `app/featureTable.ts`. Only `.web` files import this. */
export const featureChunk = new Chunk(() =>
  // biome-ignore lint/style/noRestrictedImports: the composition root decides what the chunk holds.
  import('#/app/featureTable').catch(error => {
    LoggerService.logError({ message: 'featureChunk', payload: error });
    throw error;
  }),
);
