import { isAndroid } from '#/base/deviceType';
import { AccessTypes, EContentType } from '#/content/vocabulary';
import type { NativeDownloadRecord } from '#/platform/downloads/types';
import type { DownloadExtraData, DownloadRecord } from './types';

export const SUBTITLE_FORMAT = 'vtt';

const HAS_SCHEME = /^[a-z][a-z\d+.-]*:/i;

const parseObject = <Shape>(text?: string): Partial<Shape> => JSON.parse(text || '{}') ?? {};

/** Turns the module's JSON into a record that can stand in for a video. Throws if it's malformed. */
export function normalizeDownloadItem(text: string): DownloadRecord {
  const native: NativeDownloadRecord = JSON.parse(text);
  const extraData = parseObject<DownloadExtraData>(native.extraData);
  const { thumbnail } = parseObject<{ thumbnail: string }>(native.images);
  const isPath = isAndroid && !!thumbnail && !HAS_SCHEME.test(thumbnail);
  const subtitles = Object.entries(parseObject<Record<string, string>>(native.subtitles));
  return {
    id: native.id,
    type: EContentType.VOD,
    title: native.title,
    description: extraData.description,
    duration: extraData.duration,
    downloadState: native.downloadState,
    progress: native.progress,
    downloadTime: native.downloadTime,
    thumbnailUrl: isPath ? `file://${thumbnail}` : thumbnail,
    posterUrl: extraData.posterUrl,
    subtitles: subtitles.flatMap(([language, uri]) =>
      uri ? [{ language, uri, format: SUBTITLE_FORMAT }] : [],
    ),
    url: isAndroid ? native.url : native.localFileUri,
    position: native.position,
    extraData,
    accessLevel: AccessTypes.GRANTED,
    availablePurchases: [],
    favourite: false,
    isDownloadable: true,
  };
}
