import type { ComponentType } from 'react';
import type { ContentId } from '#/content/types';

/** COMPACT has the room of the panel beside the picture. */
export const EPGComponentType = { COMPACT: 'COMPACT' } as const;
export type EPGComponentType = (typeof EPGComponentType)[keyof typeof EPGComponentType];

export interface EPGVerticalProps {
  componentId?: string;
  /** Shown first. */
  initialChannelId?: ContentId | null;
  navigateToLiveVideo?: (eventId: ContentId) => void;
  type?: EPGComponentType;
}

/** The guides that stand beside and under the player. */
export interface GuideViews {
  EPGVertical: ComponentType<EPGVerticalProps>;
  /** Of one outside feed. */
  ExternalEPG: ComponentType<{ componentId?: string; epgId: ContentId }>;
}
