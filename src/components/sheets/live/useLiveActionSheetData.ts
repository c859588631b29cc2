import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/app/rootReducer';
import type { VideoParams } from '#/components/access/types';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId, ContentItem } from '#/content/types';
import { isContentEPG, isContentLive, isContentVod } from '#/content/vocabulary';
import {
  type LiveActionSheetData,
  transformContentDataToVodLive,
  transformEPGToLive,
} from './liveProgramme';

function useContent(id?: ContentId, type?: string): ContentItem | undefined {
  const [getContent] = useState(ContentSelectors.makeGetContent);
  return useSelector((state: RootState) =>
    id === undefined ? undefined : getContent(state, String(id), type),
  );
}

/** What is on: a programme picked in the guide, a live event or a premiere; it follows the store. */
export function useLiveActionSheetData({
  id,
  type,
  programmeId,
  relatedVideoPayload: list,
}: VideoParams): LiveActionSheetData | undefined {
  const channel = useContent(list?.id, list?.type);
  const content = useContent(id, type);
  if (programmeId && channel && isContentEPG(channel)) {
    return transformEPGToLive(channel, programmeId);
  }
  if (isContentLive(content)) return content;
  if (content && isContentVod(content) && content.isPremiereVodCurrentlyLive) {
    return transformContentDataToVodLive(content);
  }
  return undefined;
}
