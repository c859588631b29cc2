import type { ContentItem } from '#/content/types';

/** Sent with all content; the app fills in the path. */
export const socialSharingDetail: ContentItem['socialSharingDetail'] = {
  universalLink: 'https://www.vantor.example/__path__',
};
