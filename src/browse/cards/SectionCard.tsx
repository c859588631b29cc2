import { StyleSheet, View } from 'react-native';
import type { ContentId } from '#/content/types';
import { navigateToCustomSection } from '#/navigation/collections';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { CardTouchable, unspoken } from './CardTouchable';
import { createCardStyles, useCardTheme } from './cardTheme';
import { getCardMetadataConfig } from './getCardMetadataConfig';
import { CardImage } from './pieces/CardImage';
import { textShadow } from './textShadow';

export interface SectionCardProps {
  id: ContentId;
  sectionName: string;
  title?: string;
  thumbnailUrl?: string;
  metadataDisplayMode?: string;
  componentId?: string;
  bucketId?: ContentId;
  bucketIndex?: number;
  bucketTitle?: string;
  itemIndex?: number;
  testID?: string;
}

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    title: {
      ...textShadow,
      paddingTop: Style.GUTTER_X_SMALL,
      color: Style.WHITE_COLOR,
      fontFamily: fonts.primaryName,
      textAlign: 'center',
    },
    footer: { height: Style.SECTION_CARD_METADATA_FOOTER_HEIGHT, overflow: 'hidden' },
  }),
);

/** Card that opens a custom section. */
export function SectionCard(card: SectionCardProps) {
  const { componentId, id, sectionName, title = '' } = card;
  const texts = getStyles(useCardTheme());
  const { isOverlayMetadata, isStackedMetadata } = getCardMetadataConfig({
    metadataDisplayMode: card.metadataDisplayMode,
  });
  const size = Style.SECTION_BUCKET_CARD_SIZE;

  function openSection() {
    const { bucketId, bucketIndex, bucketTitle, itemIndex } = card;
    const tracking = { bucketId, bucketIndex, bucketTitle, id, itemIndex, title };
    void navigateToCustomSection(componentId, { sectionName }, tracking);
  }

  const titleText = title !== '' && (
    <QORText
      allowTextTransform
      aria-hidden
      importantForAccessibility="no"
      numberOfLines={2}
      style={texts.title}
    >
      {title}
    </QORText>
  );
  return (
    <CardTouchable
      label={title.trim() ? title : sectionName}
      onPress={openSection}
      style={[styles.card, { width: size }]}
      testID={card.testID}
    >
      <CardImage
        {...unspoken}
        hasGradient={isOverlayMetadata && title !== ''}
        height={size}
        placeholder={Images.sectionThumbnail}
        thumbnailUrl={card.thumbnailUrl}
        width={size}
      >
        {isOverlayMetadata && <View style={styles.overlay}>{titleText}</View>}
      </CardImage>
      {isStackedMetadata && <View style={texts.footer}>{titleText}</View>}
    </CardTouchable>
  );
}

const styles = StyleSheet.create({
  card: { margin: Style.CARD_GAP, overflow: 'hidden' },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: Style.GUTTER_XX_SMALL,
    paddingVertical: Style.GUTTER_SMALL,
  },
});
