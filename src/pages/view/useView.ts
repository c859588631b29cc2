/*
 * Subscribes a component to one stored view, with the latest favourites applied.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import { ViewSelectors } from './selectors';
import type { CMSView } from './types';

/** The stored page of this type and id. */
export function useView(type: string, id?: ContentId): CMSView | undefined {
  // `useState` calls the factory once per component, so the memoized selector survives re-renders.
  const [getView] = useState(ViewSelectors.makeGetViewByTypeAndId);
  return useSelector((state: RootState) => getView(state, id, type));
}
