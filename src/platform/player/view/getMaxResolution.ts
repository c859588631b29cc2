import type { VideoSize, VideoTrack } from 'expo-video';

/**
 * The player can limit a video's size, but not its bitrate. Returns the largest size at which no
 * rendition exceeds `maxBitrate`, or else the smallest one; null if no limit is needed.
 */
export function getMaxResolution(
  tracks: readonly VideoTrack[],
  maxBitrate = Number.POSITIVE_INFINITY,
): VideoSize | null {
  const renditions = tracks
    .filter(({ size }) => size?.width > 0)
    .map(({ averageBitrate, peakBitrate, size }) => ({
      size,
      area: size.width * size.height,
      bitrate: peakBitrate ?? averageBitrate ?? 0,
    }))
    .sort((one, other) => one.area - other.area);
  const excessive = renditions.find(({ bitrate }) => bitrate > maxBitrate);
  if (!excessive) return null;
  const smaller = renditions.filter(({ area }) => area < excessive.area);
  return (smaller.at(-1) ?? excessive).size;
}
