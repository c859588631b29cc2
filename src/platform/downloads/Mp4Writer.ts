import type { Checkpoint, MediaWriter } from './MediaWriter';
import { mergeInitSegments, toFragments } from './mp4';
import type { DownloadPlan } from './planDownload';
import type { Bytes, FileStore } from './types';

const FILE = 'video.mp4';

function getRandomAccess({ randomAccess }: FileStore) {
  if (!randomAccess) throw new Error('The mp4 format needs a store with random access');
  return randomAccess;
}

/** Appends all segments to one fragmented MP4, because iOS plays no playlist from a file URL. */
export class Mp4Writer implements MediaWriter {
  /** The file that the player opens. */
  static readonly entry = FILE;
  readonly isSequential = true;
  checkpoint: Checkpoint = { segments: 0 };

  constructor(
    private readonly store: FileStore,
    private readonly folder: string,
  ) {}

  static async isIntact(store: FileStore, folder: string, saved: Checkpoint): Promise<boolean> {
    return (await getRandomAccess(store).getSize(folder, FILE)) >= (saved.bytes ?? 1);
  }

  /** Bytes beyond the checkpoint are overwritten with the same content. */
  async restore(saved: Checkpoint): Promise<void> {
    if (await Mp4Writer.isIntact(this.store, this.folder, saved)) this.checkpoint = saved;
  }

  async begin(inits: Bytes[], plan: DownloadPlan): Promise<void> {
    const header = mergeInitSegments(inits, plan.duration);
    await this.store.write(this.folder, FILE, header);
    this.checkpoint = { segments: 0, bytes: header.length };
  }

  async write(index: number, segment: Bytes, { segments, tracks }: DownloadPlan): Promise<void> {
    const { bytes: offset = 0, sequence: previous = 0 } = this.checkpoint;
    const trackId = tracks.length > 1 ? (segments[index]?.track ?? 0) + 1 : undefined;
    const { bytes, sequence } = toFragments(segment, previous, trackId);
    await getRandomAccess(this.store).writeAt(this.folder, FILE, offset, bytes);
    this.checkpoint = { segments: index + 1, bytes: offset + bytes.length, sequence };
  }

  async finish(): Promise<void> {}
}
