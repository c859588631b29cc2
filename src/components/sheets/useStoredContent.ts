import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId, ContentItem } from '#/content/types';

/** Subscribes to a content item in the store. */
export function useStoredContent(id?: ContentId, type?: string): ContentItem | undefined {
  const [getContent] = useState(ContentSelectors.makeGetContent);
  return useSelector((state: RootState) =>
    id === undefined ? undefined : getContent(state, String(id), type),
  );
}
