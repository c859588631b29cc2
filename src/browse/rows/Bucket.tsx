import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { HorizontalCardList } from '#/components/lists/HorizontalCardList';
import type { ContentItem, RowBackground } from '#/content/types';
import {
  BucketType,
  OriginalBucketType,
  PlaylistImageTypes,
  RowTypes,
  ShowItemPosition,
} from '#/content/vocabulary';
import type { AdConfig } from '#/player/video/types';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { getCardDimension } from '../cards/getCardDimension';
import { getCardPlaceholder } from '../cards/getCardPlaceholder';
import type { CtaData } from '../heroes/cta';
import { BucketBackground } from './BucketBackground';
import type { BucketStyles } from './bucketStyles';
import { FeaturedBanner } from './FeaturedBanner';
import { getRankWidths, RankedCard } from './RankedCard';
import { type CardRow, getRowCard } from './rowCards';
import { getRowScrollOffset, saveRowScrollOffset } from './rowPlaces';

export interface BucketProps {
  bucketId: string;
  /** A `BucketType` value, which selects the card component. */
  type: string;
  /** An `OriginalBucketType` value. */
  originalBucketType?: string;
  contentList: readonly ContentItem[];
  /** The row's title and, for featured rows, the banner content. */
  banner: {
    title?: string;
    description?: string;
    primaryCta?: CtaData;
    secondaryCta?: CtaData;
    textAlignment?: string;
  };
  background?: RowBackground;
  /** The page's background colour. */
  gradientColor?: string;
  rowType?: string;
  /** 2 renders a double row. */
  rowCount?: number;
  showItemPosition?: string;
  isPoster?: boolean;
  playlistImageType?: string;
  metadataDisplayMode?: string;
  /** The row's index on the page. */
  listIndex: number;
  adConfig?: AdConfig;
  componentId: string;
  canFetchMore?: boolean;
  fetchNext?: () => void;
  styles: BucketStyles;
}

const PLAYLIST_ROWS: ReadonlySet<string> = new Set([
  BucketType.VOD_PLAYLIST,
  BucketType.SERIES,
  BucketType.SEASONS,
]);
const BETWEEN_LINES = 5;

/** One column of a double row. The last column may have no lower card. */
interface Column {
  upper: ContentItem;
  lower?: ContentItem;
}

type RenderCard = (item: ContentItem, itemIndex: number) => ReactElement;

function toColumns(items: readonly ContentItem[]): Column[] {
  return items.flatMap((upper, index) => (index % 2 ? [] : [{ upper, lower: items[index + 1] }]));
}

function CardColumn({
  column: { upper, lower },
  columnIndex,
  cellHeight,
  renderCard,
}: {
  column: Column;
  columnIndex: number;
  cellHeight: number;
  renderCard: RenderCard;
}) {
  return (
    <>
      <View style={{ height: cellHeight }}>{renderCard(upper, 2 * columnIndex)}</View>
      {lower && renderCard(lower, 2 * columnIndex + 1)}
    </>
  );
}

function BucketTitle({ bucketId, banner, componentId, rowType, styles }: BucketProps) {
  const { title, textAlignment, ...rest } = banner;
  if (rowType === RowTypes.FEATURED || rowType === RowTypes.INLINE) {
    return (
      <View style={styles.titleContainer}>
        <FeaturedBanner
          {...rest}
          bucketId={bucketId}
          componentId={componentId}
          textAlign={textAlignment}
          title={title}
        />
      </View>
    );
  }
  if (!title) return null;
  return (
    <View style={styles.titleContainer}>
      <QORText
        accessibilityLabel={title}
        allowTextTransform
        role="heading"
        style={styles.titleText}
      >
        {title}
      </QORText>
    </View>
  );
}

function Cards(props: BucketProps) {
  const { contentList, metadataDisplayMode, originalBucketType, playlistImageType, styles } = props;
  const { adConfig, bucketId, componentId, isPoster = false, listIndex, type } = props;
  const isDouble = props.rowCount === 2;
  const isPlaylist =
    (playlistImageType ?? PlaylistImageTypes.NONE) === PlaylistImageTypes.NONE &&
    PLAYLIST_ROWS.has(type);
  const isRanked =
    originalBucketType === OriginalBucketType.VOD_PLAYLIST &&
    props.showItemPosition === ShowItemPosition.ENABLED;

  // The card component and size are fixed while the row is mounted.
  const [Card] = useState(() => getRowCard(type));
  const [dimension] = useState(() =>
    getCardDimension({ isDouble, isPlaylist, isPoster, metadataDisplayMode, type }),
  );
  const { footerHeight, thumbnailHeight, thumbnailWidth } = dimension;
  const rankWidths = getRankWidths(isPoster, thumbnailHeight);
  const cellWidth =
    thumbnailWidth + (isRanked ? rankWidths.beside + rankWidths.under : 2 * Style.CARD_GAP);
  const cellHeight = thumbnailHeight + footerHeight + 2 * Style.CARD_GAP;

  const row: CardRow = {
    ...dimension,
    // The list creates a new object on every render; copy the fields so that the cards don't
    // re-render.
    adConfig: { iuLevelFour: adConfig?.iuLevelFour, row: adConfig?.row },
    bucketId,
    componentId,
    isDouble,
    isPoster,
    listIndex,
    metadataDisplayMode,
    originalBucketType,
    placeholder: getCardPlaceholder({ isPlaylist, isPoster }),
    playlistImageType,
  };
  const renderCard: RenderCard = (item, itemIndex) =>
    isRanked ? (
      <RankedCard item={item} itemIndex={itemIndex} row={row} styles={styles} widths={rankWidths} />
    ) : (
      <Card item={item} itemIndex={itemIndex} row={row} />
    );
  const placeName = `${componentId}/${bucketId}`;
  const line = {
    cellWidth,
    hasMore: props.canFetchMore,
    initialScrolled: getRowScrollOffset(placeName),
    inset: Style.CONTENT_PADDING - Style.CARD_GAP,
    isUrgent: listIndex === 0,
    onEndReached: props.fetchNext,
    onScrolled: (distance: number) => saveRowScrollOffset(placeName, distance),
  };
  if (!isDouble) {
    return (
      <HorizontalCardList
        {...line}
        cellHeight={cellHeight}
        data={contentList}
        renderItem={renderCard}
      />
    );
  }
  return (
    <HorizontalCardList
      {...line}
      cellHeight={2 * cellHeight + BETWEEN_LINES}
      data={toColumns(contentList)}
      renderItem={(column, columnIndex) => (
        <CardColumn
          cellHeight={cellHeight + BETWEEN_LINES}
          column={column}
          columnIndex={columnIndex}
          renderCard={renderCard}
        />
      )}
    />
  );
}

/** A page row: a title and a horizontal list of cards. */
export function Bucket(props: BucketProps) {
  const { background, bucketId, contentList, gradientColor, rowType, styles } = props;
  if (!contentList.length) return null;
  const standsOut = rowType === RowTypes.FEATURED || rowType === RowTypes.INLINE;
  return (
    <View style={[styles.bucketContainer, standsOut && styles.featuredBucketContainer]}>
      {!!background?.imageUrl && (
        <BucketBackground background={{ image: background, colour: gradientColor }} />
      )}
      <BucketTitle {...props} />
      <Cards key={bucketId} {...props} />
    </View>
  );
}
