import { StyleSheet, type TextStyle, View } from 'react-native';
import { isAndroid, isTablet } from '#/base/deviceType';
import { Button } from '#/components/Button';
import { HeroDisplayMode } from '#/content/pageVocabulary';
import type { HeroRecord } from '#/content/types';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AutoWidthImage } from '#/uikit/images/AutoWidthImage';
import { BodyText } from '../collections/BodyText';
import { Tagline } from '../collections/Tagline';
import type { HeroButton } from './Hero';
import { getHeroPlacements } from './heroPlacements';

interface HeroTextProps {
  data: HeroRecord;
  heroWidth: number;
  primary?: HeroButton;
  secondary?: HeroButton;
}

const DESCRIPTION_LINES = 6;
/** Longer lines are hard to read. */
const LINE_WIDTH = 560;

const isShown = (mode?: string) => mode !== HeroDisplayMode.DISABLED;

function HeroTitle({ data, heroWidth }: Pick<HeroTextProps, 'data' | 'heroWidth'>) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const { title, titleImage, textAlignment } = data;
  if (titleImage) {
    return (
      <AutoWidthImage
        accessibilityLabel={title}
        accessible
        height={100}
        maxWidth={heroWidth / 2.5}
        resizeMode="contain"
        role="img"
        style={styles.image}
        unifiedImageDimensions
        uri={titleImage}
      />
    );
  }
  if (!title) return null;
  return (
    <QORText
      allowTextTransform
      // On Android the slide's label already contains the title; don't announce it twice.
      aria-hidden={isAndroid}
      ellipsizeMode="tail"
      importantForAccessibility={isAndroid ? 'no' : 'auto'}
      numberOfLines={3}
      role="heading"
      style={[styles.title, { fontFamily }, getHeroPlacements({ textAlignment }).text]}
    >
      {title}
    </QORText>
  );
}

function HeroButtons({ primary, secondary }: Pick<HeroTextProps, 'primary' | 'secondary'>) {
  const renderButton = (button: HeroButton | undefined, type: ButtonType) =>
    button && (
      <Button
        onPress={button.createOnPress()}
        style={styles.button}
        testID={button.testID}
        text={button.text}
        type={type}
      />
    );
  return (
    <View style={styles.buttons}>
      {renderButton(primary, ButtonType.COLOR_MANAGEMENT_PRIMARY)}
      {renderButton(secondary, ButtonType.COLOR_MANAGEMENT_SECONDARY)}
    </View>
  );
}

/** A hero's text and buttons. */
export function HeroText({ data, heroWidth, primary, secondary }: HeroTextProps) {
  const { channelLogo, description, heroComponentsDisplay: display = {}, tagline = '' } = data;
  const tags = tagline.split(',').flatMap(tag => tag.trim() || []);
  const { text } = getHeroPlacements(data);
  return (
    <>
      {!!channelLogo && (
        <AutoWidthImage
          height={50}
          maxWidth={heroWidth / 5}
          resizeMode="contain"
          style={styles.image}
          unifiedImageDimensions
          uri={channelLogo}
        />
      )}
      {isShown(display.showTitle) && <HeroTitle data={data} heroWidth={heroWidth} />}
      {tags.length > 0 && (
        <Tagline
          containerStyle={styles.tags}
          data={tags}
          fullWidth={false}
          importantForAccessibility="no"
          scrollEnabled={false}
        />
      )}
      {isShown(display.showDescription) && !!description && (
        <BodyText
          ellipsise
          numberOfLines={DESCRIPTION_LINES}
          style={styles.description}
          textAlign={text?.textAlign}
          textType="regular"
        >
          {description}
        </BodyText>
      )}
      {isShown(display.showPrimaryCta) && (primary || secondary) && (
        <HeroButtons primary={primary} secondary={secondary} />
      )}
    </>
  );
}

const SHADOW: TextStyle = {
  textShadowColor: Style.BLACK_COLOR,
  textShadowOffset: { width: 2, height: 2 },
  textShadowRadius: 2,
};

const styles = StyleSheet.create({
  image: { marginBottom: Style.GUTTER_X_SMALL },
  title: {
    ...SHADOW,
    marginBottom: Style.FONT_SIZE_TITLE / 2,
    backgroundColor: 'transparent',
    color: Style.TITLE_COLOR,
    fontSize: 1.4 * Style.FONT_SIZE_TITLE,
  },
  tags: { marginBottom: Style.GUTTER_X_SMALL },
  description: {
    ...SHADOW,
    maxWidth: isTablet ? LINE_WIDTH : undefined,
    color: Style.WHITE_COLOR,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Style.GUTTER_SMALL },
  button: { marginHorizontal: 0 },
});
