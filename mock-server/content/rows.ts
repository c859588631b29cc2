import type { ContentItem, RowTypeData, ServiceBucket } from '#/content/types';
import type { OriginalBucketType } from '#/content/vocabulary';
import type { Page } from '../http/paging';
import type { Caller } from '../http/ServiceEnv';
import type { IconName } from '../images/icons';
import { say, type Words } from '../labels/say';

/** One card to be. Only those of the page asked for are written out. */
export interface Card {
  key: string;
  present(): ContentItem;
}

export const getCardKey = ({ key }: Card) => key;

export interface Row {
  /** Names the row in addresses, among the shortcuts and in the application's store. */
  exid: string;
  /** Of the row's shortcut. */
  icon?: IconName;
  type: OriginalBucketType;
  /** Absent where the application writes the title itself. */
  title?: Words;
  /** The row's own name; the exid when absent. */
  name?: string;
  look?: Partial<RowTypeData>;
  cards: Card[];
  /** Guide rows alone. */
  guide?: Partial<ServiceBucket>;
}

export function presentRow(
  { exid, guide, look, name, title, type }: Row,
  { items, paging }: Page<Card>,
  section: string,
  { language }: Caller,
): ServiceBucket {
  const words = title && say(language, title);
  return {
    bucketId: exid,
    exid,
    type,
    name: name ?? words ?? exid,
    section,
    rowTypeData: {
      title: words,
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
