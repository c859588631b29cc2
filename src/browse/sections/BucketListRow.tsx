import { memo } from 'react';
import type { ContentRow } from '#/content/types';
import { isBucketEPG, isBucketPoster } from '#/content/vocabulary';
import type { EPGPlayerProps } from '#/guide/row/EPGPlayer';
import { LazyEPGPlayer } from '#/guide/row/LazyEPGPlayer';
import type { AdConfig } from '#/player/video/types';
import { useRealm } from '#/theme/RealmContext';
import { DEFAULT_METADATA_DISPLAY_MODE } from '../cards/getCardMetadataConfig';
import { toCtaData } from '../heroes/cta';
import { Bucket } from '../rows/Bucket';
import { getBucketStyles } from '../rows/bucketStyles';
import { getRowTitle } from './getRowTitle';

interface BucketListRowProps
  extends Pick<EPGPlayerProps, 'isBucketListEPGOnly' | 'isSectionFetching' | 'playerRef'> {
  bucket: ContentRow;
  /** The row's index on the page. */
  listIndex: number;
  adConfig?: AdConfig;
  componentId: string;
  canFetchMore: boolean;
  fetchNext: (bucketId: string) => void;
  gradientColor?: string;
  isSchedule: boolean;
}

/** A page row, as EPG channels or as cards. Memoised: the list re-renders for each row it adds. */
export const BucketListRow = memo(function BucketListRow({
  bucket,
  listIndex,
  adConfig,
  componentId,
  canFetchMore,
  fetchNext,
  gradientColor,
  isSchedule,
  ...guide
}: BucketListRowProps) {
  const styles = getBucketStyles(useRealm()?.theme, gradientColor);
  const { bucketId, contentList, type, rowTypeData: row = {}, maxProgrammeWindowSecs } = bucket;
  const title = getRowTitle(bucket, isSchedule);
  const fetchNextPage = () => fetchNext(bucketId);

  if (isBucketEPG(bucket)) {
    return (
      <LazyEPGPlayer
        {...guide}
        adConfig={adConfig}
        bucketId={bucketId}
        bucketTitle={title}
        bucketType={type}
        categories={bucket.categories}
        channels={contentList}
        componentId={componentId}
        fetchNext={fetchNextPage}
        isFetching={bucket.isFetching}
        isFetchingNext={bucket.isFetchingNext}
        maxProgrammeWindow={maxProgrammeWindowSecs && maxProgrammeWindowSecs * 1000}
        moreDataAvailable={bucket.paging?.moreDataAvailable}
      />
    );
  }
  return (
    <Bucket
      adConfig={{ ...adConfig, row: title }}
      background={row.background}
      banner={{
        title,
        description: row.description,
        primaryCta: toCtaData(row.primaryCta),
        secondaryCta: toCtaData(row.secondaryCta),
        textAlignment: row.textAlignment,
      }}
      bucketId={bucketId}
      canFetchMore={canFetchMore}
      componentId={componentId}
      contentList={contentList}
      fetchNext={fetchNextPage}
      gradientColor={gradientColor}
      isPoster={isBucketPoster(bucket)}
      listIndex={listIndex}
      metadataDisplayMode={row.metadataDisplayMode ?? DEFAULT_METADATA_DISPLAY_MODE}
      originalBucketType={bucket.originalType}
      playlistImageType={row.playlistImageType}
      rowCount={row.rowCount}
      rowType={row.rowType}
      showItemPosition={row.showItemPosition}
      styles={styles}
      type={type}
    />
  );
});
