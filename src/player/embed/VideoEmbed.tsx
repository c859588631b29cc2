import type { Ref } from 'react';
import type { ContentId } from '#/content/types';
import type { AdConfig } from '../video/types';

/** What plays in a page, and what is seen until it does. */
export interface EmbeddedContent {
  id?: ContentId;
  type: string;
  adConfig?: AdConfig;
  thumbnailUrl?: string;
}

export interface VideoEmbedRef {
  /** Changes to other content. */
  play(content: EmbeddedContent): void;
}

export interface VideoEmbedProps extends EmbeddedContent {
  componentId: string;
  ref?: Ref<VideoEmbedRef>;
}

/** The player inside a page. A page shows none until there is one. */
export function VideoEmbed(_props: VideoEmbedProps) {
  return null;
}
