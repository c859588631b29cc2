import type { VideoParams } from '#/components/access/types';
import { useStoredContent } from '#/components/sheets/useStoredContent';
import { isContentEPG, isContentLive, isContentVod } from '#/content/vocabulary';
import {
  type LiveActionSheetData,
  transformContentDataToVodLive,
  transformEPGToLive,
} from './liveProgramme';

/**
 * Selects the sheet's data from the store: a programme picked in the guide, a live event or a
 * premiere.
 */
export function useLiveActionSheetData({
  id,
  type,
  programmeId,
  relatedVideoPayload: list,
}: VideoParams): LiveActionSheetData | undefined {
  const channel = useStoredContent(list?.id, list?.type);
  const content = useStoredContent(id, type);
  if (programmeId && channel && isContentEPG(channel)) {
    return transformEPGToLive(channel, programmeId);
  }
  if (isContentLive(content)) return content;
  if (content && isContentVod(content) && content.isPremiereVodCurrentlyLive) {
    return transformContentDataToVodLive(content);
  }
  return undefined;
}
