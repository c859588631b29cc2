import { transport } from '#/platform/transport';

const TIMEOUT = 8000;
/** Players stay this many segments behind the end of a live playlist. */
const HOLD_BACK = 3;

/** How many seconds before the live edge a playlist reaches; infinite if it removes nothing. */
export async function readLiveWindow(url: string): Promise<number> {
  const response = await transport(url, { timeout: TIMEOUT });
  const playlist = await response.text();
  const isSliding =
    /^#EXT-X-MEDIA-SEQUENCE:0*[1-9]/m.test(playlist) &&
    !/^#EXT-X-PLAYLIST-TYPE:EVENT/m.test(playlist);
  if (!isSliding) return Number.POSITIVE_INFINITY;
  const durations = [...playlist.matchAll(/^#EXTINF:([\d.]+)/gm)].map(([, value]) => Number(value));
  return durations.slice(0, -HOLD_BACK).reduce((sum, duration) => sum + duration, 0);
}
