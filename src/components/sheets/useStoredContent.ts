import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { ContentSelectors } from '#/content/selectors';
import type { ContentId, ContentItem } from '#/content/types';

/** The record of an item as the store has it, now and after each change. */
export function useStoredContent(id?: ContentId, type?: string): ContentItem | undefined {
  const [getContent] = useState(ContentSelectors.makeGetContent);
  return useSelector((state: RootState) =>
    id === undefined ? undefined : getContent(state, String(id), type),
  );
}
