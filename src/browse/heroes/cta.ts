import type { ContentId } from '#/content/types';
import { CtaLinkTypes, type CtaViewTypes } from '#/content/vocabulary';
import { isRecord } from '#/lib/isRecord';

/** The content that a button leads to. */
export interface CtaEvent {
  id?: ContentId;
  /** A `LinkTypes` value. */
  type?: string;
  title?: string;
  sectionName?: string;
  /** The stream of a guide entry. */
  liveEventId?: ContentId;
  playlistId?: ContentId;
  seasonId?: ContentId;
}

export interface CtaLink {
  type?: CtaLinkTypes | (string & {});
  url?: string;
  /** Of a section. */
  name?: string;
  view?: { viewType?: CtaViewTypes | (string & {}) };
  event?: CtaEvent;
}

/** A button as the web service describes it. */
export interface CtaData {
  ctaText?: string;
  link?: CtaLink;
}

/** What is reported when a button is pressed. */
export interface CtaTrackingData {
  /** Of the event. */
  name: string;
  /** The row in which the button stands; `HERO_BUCKET_ID` for heroes. */
  bucketId?: ContentId;
  linkTarget?: string;
  linkTargetType?: string;
  gridPosition?: number;
  /** What plays behind the hero. */
  animatedBackgroundEntityId?: ContentId;
}

export const HERO_BUCKET_ID = 'HERO';

/** The button in a record of a page; nothing when it leads nowhere. */
export function toCtaData(value: unknown): CtaData | undefined {
  return isRecord(value) && isRecord(value.link) ? (value as CtaData) : undefined;
}

/** Where a button leads, as it is reported. */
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
