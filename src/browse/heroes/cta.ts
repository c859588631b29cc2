import type { ContentId } from '#/content/types';
import { CtaLinkTypes, type CtaViewTypes } from '#/content/vocabulary';
import { isRecord } from '#/lib/isRecord';

/** The content that a button opens. */
export interface CtaEvent {
  id?: ContentId;
  /** A `LinkTypes` value. */
  type?: string;
  title?: string;
  sectionName?: string;
  /** The live stream of an EPG entry. */
  liveEventId?: ContentId;
  playlistId?: ContentId;
  seasonId?: ContentId;
}

export interface CtaLink {
  type?: CtaLinkTypes | (string & {});
  url?: string;
  /** The section name. */
  name?: string;
  view?: { viewType?: CtaViewTypes | (string & {}) };
  event?: CtaEvent;
}

/** A call-to-action button as returned by the API. */
export interface CtaData {
  ctaText?: string;
  link?: CtaLink;
}

/** Analytics data for a button press. */
export interface CtaTrackingData {
  /** The analytics event name. */
  name: string;
  /** The row that contains the button; `HERO_BUCKET_ID` for heroes. */
  bucketId?: ContentId;
  linkTarget?: string;
  linkTargetType?: string;
  gridPosition?: number;
  /** The id of the hero's preview content. */
  animatedBackgroundEntityId?: ContentId;
}

export const HERO_BUCKET_ID = 'HERO';

/** Parses a button from page data. Returns undefined if it has no link. */
export function toCtaData(value: unknown): CtaData | undefined {
  return isRecord(value) && isRecord(value.link) ? (value as CtaData) : undefined;
}

/** Returns a button's link target for analytics. */
export function getButtonCtaTrackingData(
  data?: CtaData,
): Pick<CtaTrackingData, 'linkTarget' | 'linkTargetType'> | undefined {
  if (!data) return undefined;
  const { type, url, name, view, event } = data.link ?? {};
  switch (type) {
    case CtaLinkTypes.EXTERNAL:
      return { linkTarget: url, linkTargetType: type };
    case CtaLinkTypes.ROUTE:
      return { linkTarget: view?.viewType, linkTargetType: view?.viewType };
    case CtaLinkTypes.SECTION:
      return { linkTarget: name, linkTargetType: type };
    default: {
      const id = event?.id;
      return { linkTarget: id === undefined ? undefined : String(id), linkTargetType: event?.type };
    }
  }
}
