import type { ManifestStream, PlaybackResponse, StreamEntry, StreamInfo } from './types';
import { StreamProtocol } from './types';

type LiveResponse = Omit<PlaybackResponse, 'hls' | 'dash'> & {
  hls?: StreamEntry;
  dash?: StreamEntry;
};

const hasUrl = (stream: unknown): boolean =>
  typeof (stream as StreamEntry | undefined)?.url === 'string';

/** A live event's response has one stream per protocol; other responses have lists. */
export function isLiveStreamInfo(response: PlaybackResponse): boolean {
  const { hls, dash, hlsUrl, dashUrl } = response;
  return !!hlsUrl || !!dashUrl || hasUrl(hls) || hasUrl(dash);
}

/** Whether there is anything to play. */
export const hasStreamInfo = ({ hls, dash }: Pick<StreamInfo, 'hls' | 'dash'>): boolean =>
  [hls, dash].some(streams => Array.isArray(streams) && streams.length > 0);

export function getAdsConfigurationV5(
  streams?: ManifestStream[],
): { adUnits?: unknown[] } | undefined {
  const adUnits = streams?.find(stream => stream.adUnits)?.adUnits;
  return adUnits && { adUnits };
}

function toStreamEntry({ url, subtitles, adUnits }: ManifestStream): StreamEntry {
  const provider = adUnits?.[0]?.providerType;
  return {
    url,
    subtitles: (subtitles ?? []).map(({ format, url, language, lang }) => ({
      format,
      url: url,
      language: language ?? lang ?? '',
    })),
    ...(provider && { ads: { provider } }),
  };
}

/** The last stream of each protocol wins; unsupported protocols are ignored. */
function normalizeStreamDataV5(streams?: ManifestStream[] | null): StreamInfo {
  const info: StreamInfo = {};
  for (const stream of streams ?? []) {
    if (stream.protocol === StreamProtocol.HLS) info.hls = [toStreamEntry(stream)];
    if (stream.protocol === StreamProtocol.DASH) info.dash = [toStreamEntry(stream)];
  }
  return info;
}

const toLiveStreams = (stream?: StreamEntry, url?: string): StreamEntry[] | undefined =>
  stream || url ? [{ ...stream, url: stream?.url ?? url }] : undefined;

function normalizeStreamData(response?: PlaybackResponse | null): StreamInfo {
  if (!response) return {};
  if (!isLiveStreamInfo(response)) return response as StreamInfo;
  const { ads, dash, dashUrl, hls, hlsUrl, tracks, ...rest } = response as LiveResponse;
  const { description, duration, eventId, statusCode } = rest;
  return {
    ads,
    dash: toLiveStreams(dash, dashUrl),
    hls: toLiveStreams(hls, hlsUrl),
    ...(tracks && {
      annotations: { titles: tracks.chaptersUrl, thumbnails: tracks.thumbnailsUrl },
    }),
    legacy: { description, duration, eventId, statusCode },
  };
}

const firstOf = (streams?: StreamEntry[] | StreamEntry): StreamEntry | undefined =>
  Array.isArray(streams) ? streams[0] : streams;

/** The API's countdown until playback starts, as an ISO-8601 duration. */
function getCountdownDuration({ hls, dash }: StreamInfo): string | undefined {
  return firstOf(hls)?.countdownDuration ?? firstOf(dash)?.countdownDuration;
}

/** Normalises the API's stream data into the shape that the player reads. */
export const VideoTransformers = {
  normalizeStreamData,
  normalizeStreamDataV5,
  getCountdownDuration,
};
