import { StyleSheet, View } from 'react-native';
import { PlaylistEvents } from '#/analytics/events';
import { isTablet } from '#/base/deviceType';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { FontScaleContext, READING_FONT_SCALE } from '#/text/FontScaleContext';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ButtonCTA, CTAButtonTypes } from '../heroes/ButtonCTA';
import type { CtaData } from '../heroes/cta';
import { BodyText } from './BodyText';
import { Tagline } from './Tagline';

interface ContentDescriptionProps {
  componentId: string;
  bodyText?: string;
  tagline?: readonly string[];
  cta?: CtaData;
  ellipsise?: boolean;
  /** Applies only without a button; with one, the limit is fixed and higher. */
  numberOfDescriptionLines?: number;
  adConfig?: AdConfig;
  relatedVideoPayload?: RelatedVideoPayload;
}

const LINES_BESIDE_BUTTON = 8;

/** On tablets, a collection's button keeps its phone width instead of stretching. */
export const COLLECTION_BUTTON_SIZE = {
  alignSelf: isTablet ? 'flex-start' : 'stretch',
  minWidth: 280,
} as const;

/** The tags, description and button below the title of a collection or article. */
export function ContentDescription({
  componentId,
  bodyText,
  tagline = [],
  cta,
  ellipsise = true,
  numberOfDescriptionLines,
  adConfig,
  relatedVideoPayload,
}: ContentDescriptionProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <View style={styles.column}>
      {tagline.length > 0 && <Tagline containerStyle={styles.piece} data={tagline} />}
      {!!bodyText && (
        <FontScaleContext value={READING_FONT_SCALE}>
          <BodyText
            ellipsise={ellipsise}
            numberOfLines={cta ? LINES_BESIDE_BUTTON : numberOfDescriptionLines}
            style={styles.text}
            textType="regular"
          >
            {bodyText}
          </BodyText>
        </FontScaleContext>
      )}
      {cta && (
        <ButtonCTA
          adConfig={adConfig}
          componentId={componentId}
          data={cta}
          relatedVideoPayload={relatedVideoPayload}
          style={styles.button}
          textStyle={{ fontFamily }}
          trackingData={{ name: PlaylistEvents.CTA_PRIMARY }}
          type={CTAButtonTypes.primary}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { marginBottom: Style.GUTTER_SMALL },
  piece: { marginBottom: Style.GUTTER_SMALL },
  text: {
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.3 * Style.FONT_SIZE,
  },
  button: {
    ...COLLECTION_BUTTON_SIZE,
    marginHorizontal: 0,
    marginBottom: Style.GUTTER_SMALL,
  },
});
