import type { ReactElement, ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';
import type { ContentId } from '#/content/types';

export interface ParallaxWrapperProps {
  /** Of the content that is shown; another one begins to page anew. */
  id?: ContentId;
  /** The address of the cover. */
  image?: string;
  /** Stands in place of the cover. */
  CoverComponent?: ReactElement;
  onEndReached?: () => void;
  isFetchingNext?: boolean;
  children?: ReactNode;
}

export function ParallaxWrapper(_props: ParallaxWrapperProps): ReactElement {
  return unbuilt('ParallaxWrapper');
}
