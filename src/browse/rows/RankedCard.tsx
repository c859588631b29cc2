import { StyleSheet, View } from 'react-native';
import { Image } from '#/platform/image';
import type { ImageSource } from '#/platform/image/types';
import { textDirection } from '#/platform/textDirection';
import { cardPositions } from '#/theme/images/cardPositions';
import { Style } from '#/theme/Style';
import type { BucketStyles } from './bucketStyles';
import { type RowCardProps, VodCard } from './rowCards';

export interface RankWidths {
  /** The widths of the rank number's visible part and of the part that the card overlaps. */
  beside: number;
  under: number;
}

export function getRankWidths(isPoster: boolean, cardHeight: number): RankWidths {
  const [ratio, part] = isPoster
    ? [
        Style.CARD_POSITION_POSTER_NON_OVERLAP_HEIGHT_RATIO,
        Style.CARD_POSITION_POSTER_OVERLAP_PROPORTION,
      ]
    : [
        Style.CARD_POSITION_DEFAULT_NON_OVERLAP_HEIGHT_RATIO,
        Style.CARD_POSITION_DEFAULT_OVERLAP_PROPORTION,
      ];
  const beside = cardHeight * ratio;
  return { beside, under: beside * part };
}

const SHADOW = 'rgba(0, 0, 0, 0), rgba(0, 0, 0, 0.4) 40%, rgba(0, 0, 0, 0.6)';
const shadows = {
  toLeft: { backgroundImage: `linear-gradient(to left, ${SHADOW})` },
  toRight: { backgroundImage: `linear-gradient(to right, ${SHADOW})` },
};

/** Only the first ten ranks have an image. Later cards keep the space to stay aligned. */
function getNumber(rank: number, isPoster: boolean): ImageSource | undefined {
  const images: Record<string, ImageSource> = cardPositions;
  return images[`CardPosition_${rank}_${isPoster ? 'PosterCard' : 'DefaultCard'}`];
}

interface RankedCardProps extends RowCardProps {
  widths: RankWidths;
  styles: BucketStyles;
}

/** A video card that partly overlaps its large rank number. */
export function RankedCard({ widths, styles: rowStyles, ...card }: RankedCardProps) {
  const { isPoster, footerHeight, thumbnailHeight } = card.row;
  const { beside, under } = widths;
  const number = getNumber(card.itemIndex + 1, isPoster);
  return (
    <View style={rowStyles.cardPositionContainer}>
      <View
        style={[
          styles.place,
          {
            width: beside - Style.CARD_POSITION_GAP_ADJUSTMENT,
            height: thumbnailHeight + footerHeight,
          },
        ]}
      >
        {number !== undefined && (
          <Image
            aria-hidden
            resizeMode="contain"
            source={number}
            style={{ width: beside + under, height: thumbnailHeight }}
          />
        )}
      </View>
      <View style={rowStyles.cardPositionCardContainer}>
        <View
          style={[
            rowStyles.cardPositionShadowGradient,
            textDirection.isRTL ? shadows.toLeft : shadows.toRight,
          ]}
        />
        <VodCard {...card} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginStart: Style.CARD_GAP - Style.CARD_POSITION_GAP_ADJUSTMENT },
});
