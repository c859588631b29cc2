import type { ComponentType } from 'react';
import type { ContentId } from '#/content/types';

/** COMPACT fits the side panel next to the video. */
export const EPGComponentType = { COMPACT: 'COMPACT' } as const;
export type EPGComponentType = (typeof EPGComponentType)[keyof typeof EPGComponentType];

export interface EPGVerticalProps {
  componentId?: string;
  /** The channel shown initially. */
  initialChannelId?: ContentId | null;
  navigateToLiveVideo?: (eventId: ContentId) => void;
  type?: EPGComponentType;
}

/** The EPG views shown next to and below the player. */
export interface GuideViews {
  EPGVertical: ComponentType<EPGVerticalProps>;
  /** The EPG of an external feed. */
  ExternalEPG: ComponentType<{ componentId?: string; epgId: ContentId }>;
}
