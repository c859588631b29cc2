import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlaylistImageTypes } from '#/content/vocabulary';
import {
  type CountKind,
  getLanguageAppropriateCountLabel,
} from '#/labels/getLanguageAppropriateCountLabel';
import type { ImageSource } from '#/platform/image/types';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { Style } from '#/theme/Style';
import { UpcomingReleaseBadge } from './badges/UpcomingReleaseBadge';
import { VodCountBadge } from './badges/VodCountBadge';
import { CardTouchable, unspoken } from './CardTouchable';
import { createCardStyles, useCardTheme } from './cardTheme';
import { type CardMetadataConfig, getCardMetadataConfig } from './getCardMetadataConfig';
import { CardDescription } from './pieces/CardDescription';
import { CardImage } from './pieces/CardImage';
import { CardMetadataFooter } from './pieces/CardMetadataFooter';
import { CardTitle } from './pieces/CardTitle';

export interface PlaylistCardProps {
  title?: string;
  description?: string;
  /** For a season, the title of its series. */
  seasonTitle?: string;
  coverUrl?: string;
  smallCoverUrl?: string;
  posterUrl?: string;
  titleUrl?: string;
  /** A `PlaylistImageTypes` value. */
  playlistImageType?: string;
  thumbnailWidth: number;
  thumbnailHeight: number;
  footerHeight?: number;
  placeholder?: ImageSource;
  metadataDisplayMode?: string;
  /** What to count: videos ("BASIC"), episodes ("SEASON") or seasons ("SERIES"). */
  cardCountType?: string;
  seasonCount?: number;
  contentCount?: number;
  upcomingReleaseTag?: string;
  isVerticallyStacked?: boolean;
  onPress: () => void;
  testID?: string;
}

const TITLE_LINES = 2;

const getStyles = createCardStyles(({ fonts, language }) => {
  const fontSize = Style.PLAYLIST_CARD_TITLE_FONT_SIZE;
  return StyleSheet.create({
    title: {
      marginBottom: Style.PLAYLIST_CARD_TITLE_MARGIN_BOTTOM,
      fontFamily: fonts.primaryName,
      fontSize,
      lineHeight: fontSize * getLineHeightMultiplierByLanguage(language, 1.3),
    },
  });
});

/** Collections have dedicated images, so the realm's artwork priority doesn't apply. */
function getImageUrl(card: PlaylistCardProps): string | undefined {
  const { coverUrl, playlistImageType, posterUrl, smallCoverUrl, titleUrl } = card;
  if (playlistImageType === PlaylistImageTypes.TITLE) return titleUrl || coverUrl;
  if (playlistImageType === PlaylistImageTypes.POSTER && posterUrl) return posterUrl;
  return smallCoverUrl || coverUrl;
}

function getBadge(
  { cardCountType, contentCount, seasonCount, upcomingReleaseTag }: PlaylistCardProps,
  { isStackedMetadata, showTopRightBadge }: CardMetadataConfig,
): ReactElement {
  const placement = {
    position: showTopRightBadge ? ('top-right' as const) : undefined,
    useAlternativeSecondaryBackground: isStackedMetadata,
  };
  if (upcomingReleaseTag) {
    return (
      <UpcomingReleaseBadge key="badge" {...placement} upcomingReleaseTag={upcomingReleaseTag} />
    );
  }
  const count = seasonCount || contentCount;
  return <VodCountBadge count={count} key="badge" type={cardCountType} {...placement} />;
}

function getScreenReaderLabel(card: PlaylistCardProps): string {
  const { cardCountType, contentCount, seasonCount, seasonTitle = '', title = '' } = card;
  const count = seasonCount || contentCount;
  const badge =
    card.upcomingReleaseTag || getLanguageAppropriateCountLabel(cardCountType as CountKind, count);
  return [`${seasonTitle} ${title}`.trim(), badge].filter(Boolean).join(', ');
}

/** Card for a playlist, season or series. */
export function PlaylistCard(card: PlaylistCardProps) {
  const { description, playlistImageType, thumbnailHeight, thumbnailWidth, title } = card;
  const texts = getStyles(useCardTheme());
  const isPoster = playlistImageType === PlaylistImageTypes.POSTER;
  const placement = getCardMetadataConfig({
    metadataDisplayMode: card.metadataDisplayMode,
    isPlaylist: true,
    isPlaylistPoster: isPoster,
  });
  const badge = getBadge(card, placement);
  const hasRoomForDescription = thumbnailWidth <= thumbnailHeight;
  return (
    <CardTouchable
      label={getScreenReaderLabel(card)}
      onPress={card.onPress}
      style={[styles.card, card.isVerticallyStacked && styles.stacked]}
      testID={card.testID}
    >
      <CardImage
        {...unspoken}
        hasGradient={placement.isOverlayMetadata}
        height={thumbnailHeight}
        placeholder={card.placeholder}
        thumbnailUrl={getImageUrl(card)}
        width={thumbnailWidth}
      >
        {placement.showTopRightBadge && badge}
        {placement.isOverlayMetadata && (
          <View pointerEvents="none" style={styles.texts}>
            <CardTitle numberOfLines={TITLE_LINES} textStyle={texts.title} title={title} />
            {!!description && hasRoomForDescription && (
              <CardDescription description={description} />
            )}
          </View>
        )}
      </CardImage>
      {placement.isStackedMetadata && (
        <CardMetadataFooter
          badges={[badge]}
          height={card.footerHeight}
          title={isPoster ? undefined : title}
          width={thumbnailWidth}
        />
      )}
    </CardTouchable>
  );
}

const styles = StyleSheet.create({
  card: { margin: Style.CARD_GAP },
  stacked: { marginEnd: 0, marginBottom: Style.PADDING / 2 },
  texts: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    overflow: 'hidden',
    padding: Style.GUTTER_SMALL,
  },
});
