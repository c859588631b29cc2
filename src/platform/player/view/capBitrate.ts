import { base64 } from '#/platform/crypto/base64';
import { transport } from '#/platform/transport';

const TIMEOUT = 8000;
const VARIANT = '#EXT-X-STREAM-INF:';

const getBandwidth = (tag: string): number => Number(/[:,]BANDWIDTH=(\d+)/.exec(tag)?.[1] ?? 0);

/**
 * Removes the variants above `maxBitrate` from a master playlist, keeping at least the lowest, and
 * makes its URLs absolute. Undefined if there is nothing to remove.
 */
export function trimMasterPlaylist(
  playlist: string,
  baseUrl: string,
  maxBitrate: number,
): string | undefined {
  const lines = playlist.split('\n').map(line => line.trim());
  const bandwidths = lines.filter(line => line.startsWith(VARIANT)).map(getBandwidth);
  const limit = Math.max(maxBitrate, Math.min(...bandwidths));
  if (bandwidths.every(bandwidth => bandwidth <= limit)) return undefined;

  const resolve = (url: string) => new URL(url, baseUrl).href;
  let isDropping = false;
  const kept = lines.flatMap(line => {
    if (line.startsWith(VARIANT)) {
      isDropping = getBandwidth(line) > limit;
      return isDropping ? [] : [line];
    }
    if (line.startsWith('#')) {
      return [line.replace(/URI="([^"]*)"/g, (_, url) => `URI="${resolve(url)}"`)];
    }
    return line && !isDropping ? [resolve(line)] : [];
  });
  return `${kept.join('\n')}\n`;
}

/**
 * expo-video has no bitrate limit, so the player gets a master playlist that offers nothing higher.
 * It is a data URL because iOS plays no playlist from a file. Returns `url` itself if there is
 * nothing to remove, or if the request fails: the player then reports that failure.
 */
export async function capBitrate(url: string, maxBitrate: number): Promise<string> {
  try {
    const response = await transport(url, { timeout: TIMEOUT });
    const playlist = trimMasterPlaylist(await response.text(), response.url, maxBitrate);
    return playlist ? `data:application/vnd.apple.mpegurl;base64,${base64(playlist)}` : url;
  } catch {
    return url;
  }
}
