import { TransientError, UnsupportedStreamError } from './errors';

export type Attributes = Partial<Record<string, string>>;

export interface MasterPlaylist {
  variants: { attributes: Attributes; url: string }[];
  /** The EXT-X-MEDIA entries that have their own playlist. */
  renditions: { attributes: Attributes; url: string }[];
}

export interface MediaPlaylist {
  /** The initialization segment; undefined for subtitles and MPEG-TS. */
  initUrl?: string;
  /** Times are in seconds. */
  segments: { url: string; start: number; duration: number }[];
}

function parseAttributes(line: string): Attributes {
  const pairs = line.slice(line.indexOf(':') + 1).matchAll(/([A-Z0-9-]+)=(?:"([^"]*)"|([^,]*))/g);
  return Object.fromEntries([...pairs].map(([, name, quoted, plain]) => [name, quoted ?? plain]));
}

/** On a phone, `fetch` would also read a `file:` URL. */
export function resolveHttpUrl(reference: string, base?: string): string {
  try {
    const { href, protocol } = new URL(reference, base);
    if (protocol === 'https:' || protocol === 'http:') return href;
  } catch {
    // Reported below, without quoting the URL.
  }
  throw new UnsupportedStreamError('invalid URL');
}

function readLines(text: string): string[] {
  const lines = text.split('\n').map(line => line.trim());
  if (lines[0] !== '#EXTM3U') throw new TransientError('The response is not a playlist');
  const isEncrypted = lines.some(
    line => /^#EXT-X-(SESSION-)?KEY:/.test(line) && parseAttributes(line).METHOD !== 'NONE',
  );
  if (isEncrypted) throw new UnsupportedStreamError('encrypted');
  return lines.filter(Boolean);
}

export function parseMasterPlaylist(text: string, url: string): MasterPlaylist {
  const playlist: MasterPlaylist = { variants: [], renditions: [] };
  let variant: Attributes | undefined;
  for (const line of readLines(text)) {
    if (line.startsWith('#EXT-X-STREAM-INF:')) variant = parseAttributes(line);
    else if (line.startsWith('#EXT-X-MEDIA:')) {
      const attributes = parseAttributes(line);
      if (attributes.URI) {
        playlist.renditions.push({ attributes, url: resolveHttpUrl(attributes.URI, url) });
      }
    } else if (variant && !line.startsWith('#')) {
      playlist.variants.push({ attributes: variant, url: resolveHttpUrl(line, url) });
      variant = undefined;
    }
  }
  return playlist;
}

export function parseMediaPlaylist(text: string, url: string): MediaPlaylist {
  const lines = readLines(text);
  if (!lines.includes('#EXT-X-ENDLIST')) {
    throw lines.includes('#EXT-X-PLAYLIST-TYPE:VOD')
      ? new TransientError('The playlist is truncated')
      : new UnsupportedStreamError('live');
  }
  const playlist: MediaPlaylist = { segments: [] };
  let start = 0;
  let duration = 0;
  for (const line of lines) {
    if (line.startsWith('#EXTINF:')) duration = Number.parseFloat(line.slice(8)) || 0;
    else if (line === '#EXT-X-DISCONTINUITY') throw new UnsupportedStreamError('discontinuity');
    else if (/^#EXT-X-(BYTERANGE:|MAP:.*BYTERANGE=)/.test(line)) {
      throw new UnsupportedStreamError('byte ranges');
    } else if (line.startsWith('#EXT-X-MAP:')) {
      if (playlist.initUrl) throw new UnsupportedStreamError('several initialization segments');
      playlist.initUrl = resolveHttpUrl(parseAttributes(line).URI ?? '', url);
    } else if (!line.startsWith('#')) {
      playlist.segments.push({ url: resolveHttpUrl(line, url), start, duration });
      start += duration;
    }
  }
  return playlist;
}
