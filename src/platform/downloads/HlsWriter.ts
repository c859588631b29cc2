import type { Checkpoint, MediaWriter } from './MediaWriter';
import type { DownloadPlan } from './planDownload';
import type { Attributes } from './playlists';
import type { Bytes, FileStore } from './types';

const MASTER = 'index.m3u8';
const AUDIO_GROUP = 'audio';

const segmentName = (index: number) => `${index}.m4s`;
const initName = (track: number) => `init-${track}.mp4`;
const playlistName = (track: number) => `track-${track}.m3u8`;

const toPlaylist = (lines: string[]) => `#EXTM3U\n#EXT-X-VERSION:7\n${lines.join('\n')}\n`;

function toAttributes(plain: Attributes, quoted: Attributes): string {
  const format = (attributes: Attributes, quote: string) =>
    Object.entries(attributes).flatMap(([name, value]) =>
      value ? [`${name}=${quote}${value}${quote}`] : [],
    );
  return [...format(plain, ''), ...format(quoted, '"')].join(',');
}

function createMasterPlaylist({ tracks: [video, audio] }: DownloadPlan): string {
  const { BANDWIDTH, CODECS, RESOLUTION } = video?.attributes ?? {};
  const { LANGUAGE, NAME = AUDIO_GROUP } = audio?.attributes ?? {};
  const rendition = toAttributes(
    { TYPE: 'AUDIO', DEFAULT: 'YES', AUTOSELECT: 'YES' },
    { 'GROUP-ID': AUDIO_GROUP, NAME, LANGUAGE, URI: playlistName(1) },
  );
  const variant = toAttributes({ BANDWIDTH, RESOLUTION }, { CODECS, AUDIO: audio && AUDIO_GROUP });
  return toPlaylist([
    ...(audio ? [`#EXT-X-MEDIA:${rendition}`] : []),
    `#EXT-X-STREAM-INF:${variant}`,
    playlistName(0),
  ]);
}

function createMediaPlaylist({ segments }: DownloadPlan, track: number): string {
  const longest = segments.reduce((most, { duration }) => Math.max(most, duration), 0);
  return toPlaylist([
    `#EXT-X-TARGETDURATION:${Math.ceil(longest)}`,
    '#EXT-X-PLAYLIST-TYPE:VOD',
    `#EXT-X-MAP:URI="${initName(track)}"`,
    ...segments.flatMap((segment, index) =>
      segment.track === track ? [`#EXTINF:${segment.duration},`, segmentName(index)] : [],
    ),
    '#EXT-X-ENDLIST',
  ]);
}

/** Stores each segment as a file, with playlists that refer to them by relative names. */
export class HlsWriter implements MediaWriter {
  /** The file that the player opens. */
  static readonly entry = MASTER;
  readonly isSequential = false;
  checkpoint: Checkpoint = { segments: 0 };
  /** Segments stored beyond the checkpoint. */
  private readonly ahead = new Set<number>();

  constructor(
    private readonly store: FileStore,
    private readonly folder: string,
  ) {}

  /** A spot check, since a video has thousands of files. */
  static async isIntact(store: FileStore, folder: string, saved: Checkpoint): Promise<boolean> {
    const names = [MASTER, segmentName(0), segmentName(saved.segments - 1)];
    return (await Promise.all(names.map(name => store.has(folder, name)))).every(Boolean);
  }

  async restore(saved: Checkpoint): Promise<void> {
    let segments = 0;
    while (
      segments < saved.segments &&
      (await this.store.has(this.folder, segmentName(segments)))
    ) {
      segments += 1;
    }
    this.checkpoint = { segments };
  }

  async begin(inits: Bytes[]): Promise<void> {
    for (const [track, init] of inits.entries()) {
      await this.store.write(this.folder, initName(track), init);
    }
  }

  async write(index: number, segment: Bytes): Promise<void> {
    await this.store.write(this.folder, segmentName(index), segment);
    this.ahead.add(index);
    let { segments } = this.checkpoint;
    while (this.ahead.delete(segments)) segments += 1;
    this.checkpoint = { segments };
  }

  async finish(plan: DownloadPlan): Promise<void> {
    for (const track of plan.tracks.keys()) {
      await this.store.write(this.folder, playlistName(track), createMediaPlaylist(plan, track));
    }
    await this.store.write(this.folder, MASTER, createMasterPlaylist(plan));
  }
}
