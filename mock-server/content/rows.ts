import type { ContentItem, RowTypeData, ServiceBucket } from '#/content/types';
import type { OriginalBucketType } from '#/content/vocabulary';
import type { Page } from '../http/paging';
import type { Caller } from '../http/ServiceEnv';
import type { IconName } from '../images/icons';
import { type Phrase, translate } from '../labels/translate';

/** A lazy card: only those on the requested page are serialized. */
export interface Card {
  key: string;
  present(): ContentItem;
}

export const getCardKey = ({ key }: Card) => key;

export interface Row {
  /** Identifies the row in URLs, shortcuts and the app's store. */
  exid: string;
  /** Icon of the row's shortcut. */
  icon?: IconName;
  type: OriginalBucketType;
  /** Undefined when the app provides the title itself. */
  title?: Phrase;
  /** Defaults to the title, then the exid. */
  name?: string;
  look?: Partial<RowTypeData>;
  cards: Card[];
  /** Overrides the page size that the app requests. */
  pageSize?: number;
  /** Guide rows only. */
  guide?: Partial<ServiceBucket>;
}

export function presentRow(
  { exid, guide, look, name, title, type }: Row,
  { items, paging }: Page<Card>,
  section: string,
  { language }: Caller,
): ServiceBucket {
  const text = title && translate(language, title);
  return {
    bucketId: exid,
    exid,
    type,
    name: name ?? text ?? exid,
    section,
    rowTypeData: {
      title: text,
      rowType: 'BASIC',
      rowCount: 1,
      hideMetadata: false,
      metadataDisplayMode: 'REGULAR',
      videoDurationDisplayMode: 'SHOW',
      playlistImageType: 'NONE',
      displayPosters: false,
      showItemPosition: 'DISABLED',
      textAlignment: 'LEFT',
      ...look,
    },
    ...guide,
    contentList: items.map(card => card.present()),
    paging,
  };
}
