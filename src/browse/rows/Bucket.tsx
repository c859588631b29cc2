import type { ReactElement } from 'react';
import { unbuilt } from '#/app/unbuilt';
import type { ContentItem, RowBackground } from '#/content/types';
import type { AdConfig } from '#/player/video/types';
import type { CtaData } from '../heroes/cta';
import type { BucketStyles } from './bucketStyles';

export interface BucketProps {
  bucketId: string;
  /** A `BucketType` value; it chooses the cards. */
  type: string;
  /** An `OriginalBucketType` value. */
  originalBucketType?: string;
  contentList: readonly ContentItem[];
  /** The row's title, and what else a featured row says. */
  banner: {
    title?: string;
    description?: string;
    primaryCta?: CtaData;
    secondaryCta?: CtaData;
    textAlignment?: string;
  };
  background?: RowBackground;
  /** Of the page's background. */
  gradientColor?: string;
  rowType?: string;
  /** 2 shows two lines of cards. */
  rowCount?: number;
  showItemPosition?: string;
  isPoster?: boolean;
  playlistImageType?: string;
  metadataDisplayMode?: string;
  /** The row's place on the page. */
  listIndex: number;
  adConfig?: AdConfig;
  componentId?: string;
  canFetchMore?: boolean;
  fetchNext?: () => void;
  styles: BucketStyles;
}

export function Bucket(_props: BucketProps): ReactElement | null {
  return unbuilt('Bucket');
}
