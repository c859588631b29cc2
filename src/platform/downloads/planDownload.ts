import type { Grant } from './DownloadApi';
import { UnsupportedStreamError } from './errors';
import { decodeText, type HttpClient } from './HttpClient';
import {
  type Attributes,
  type MasterPlaylist,
  parseMasterPlaylist,
  parseMediaPlaylist,
  resolveHttpUrl,
} from './playlists';

export interface PlannedSegment {
  url: string;
  /** Index into the plan's tracks. */
  track: number;
  duration: number;
}

/** Everything to fetch for one download. */
export interface DownloadPlan {
  /** The video track, then the audio track unless the video includes it. */
  tracks: { attributes: Attributes; initUrl: string }[];
  /** The segments of all tracks, interleaved by time. */
  segments: PlannedSegment[];
  subtitles: { language: string; urls: string[] }[];
  /** Seconds. */
  duration: number;
  /** Equal for two plans of the same media, whatever their URLs. */
  fingerprint: string;
  expiresAt: number;
}

type Entry = MasterPlaylist['variants'][number];

const getBaseLanguage = (code = '') => code.toLowerCase().split(/[-_]/)[0];

function chooseVariant(variants: Entry[], quality: string): Entry | undefined {
  // A ladder may include an audio-only variant for very slow connections.
  const withVideo = variants.filter(({ attributes }) => attributes.RESOLUTION);
  const sorted = [...(withVideo.length ? withVideo : variants)].sort(
    (a, b) => Number(a.attributes.BANDWIDTH) - Number(b.attributes.BANDWIDTH),
  );
  if (quality === 'LOW') return sorted[0];
  return sorted[quality === 'MEDIUM' ? Math.floor((sorted.length - 1) / 2) : sorted.length - 1];
}

function chooseAudio(renditions: Entry[], language?: string): Entry | undefined {
  const inLanguage = renditions.filter(
    ({ attributes }) => getBaseLanguage(attributes.LANGUAGE) === getBaseLanguage(language),
  );
  const candidates = inLanguage.length ? inLanguage : renditions;
  return candidates.find(({ attributes }) => attributes.DEFAULT === 'YES') ?? candidates[0];
}

/** One rendition for each language. Forced subtitles cover only a few lines. */
function chooseSubtitles(renditions: Entry[]): [language: string, url: string][] {
  const urls = new Map<string, string>();
  for (const { attributes, url } of renditions) {
    const language = attributes.LANGUAGE ?? attributes.NAME;
    if (language && attributes.FORCED !== 'YES' && !urls.has(language)) urls.set(language, url);
  }
  return [...urls];
}

/** Reads the stream's playlists and picks one video track, one audio track and all subtitles. */
export async function planDownload(
  http: HttpClient,
  grant: Grant,
  quality: string,
  signal?: AbortSignal,
): Promise<DownloadPlan> {
  const getText = async (url: string) => decodeText(await http.getFile(url, signal));
  const getPlaylist = async (url: string) => parseMediaPlaylist(await getText(url), url);

  const masterUrl = resolveHttpUrl(grant.url);
  const { variants, renditions } = parseMasterPlaylist(await getText(masterUrl), masterUrl);
  const variant = chooseVariant(variants, quality);
  if (!variant) throw new UnsupportedStreamError('no variants');
  const getGroup = (type: 'AUDIO' | 'SUBTITLES') =>
    renditions.filter(
      ({ attributes }) =>
        attributes.TYPE === type && attributes['GROUP-ID'] === variant.attributes[type],
    );
  const audio = chooseAudio(getGroup('AUDIO'), grant.audioLanguage);

  const [media, subtitles] = await Promise.all([
    Promise.all(
      (audio ? [variant, audio] : [variant]).map(async ({ attributes, url }) => {
        const { initUrl, segments } = await getPlaylist(url);
        if (!initUrl || !segments.length) throw new UnsupportedStreamError('not fragmented MP4');
        return { attributes, initUrl, segments };
      }),
    ),
    Promise.all(
      chooseSubtitles(getGroup('SUBTITLES')).map(async ([language, url]) => {
        const { initUrl, segments } = await getPlaylist(url);
        // Subtitles in MP4 containers aren't WebVTT text.
        return initUrl ? [] : [{ language, urls: segments.map(segment => segment.url) }];
      }),
    ).then(lists => lists.flat()),
  ]);

  const segments = media
    .flatMap((playlist, track) => playlist.segments.map(segment => ({ ...segment, track })))
    .sort((a, b) => a.start - b.start || a.track - b.track);
  const duration = segments.reduce((end, item) => Math.max(end, item.start + item.duration), 0);
  const { BANDWIDTH, CODECS, RESOLUTION } = variant.attributes;
  return {
    tracks: media.map(({ attributes, initUrl }) => ({ attributes, initUrl })),
    segments,
    subtitles,
    duration,
    fingerprint: [
      BANDWIDTH,
      CODECS,
      RESOLUTION,
      audio?.attributes.LANGUAGE,
      segments.length,
      duration,
      ...subtitles.map(({ language, urls }) => `${language}:${urls.length}`),
    ].join('|'),
    expiresAt: grant.expiresAt,
  };
}
