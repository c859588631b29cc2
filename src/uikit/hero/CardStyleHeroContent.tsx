import { useContext } from 'react';
import { PixelRatio } from 'react-native';
import { HeroDisplayMode, HorizontalAlignment } from '#/content/pageVocabulary';
import type { BadgeRecord } from '../badges/Badge';
import { BadgeList } from '../badges/BadgeList';
import { AutoWidthImage } from '../images/AutoWidthImage';
import { formatImage } from '../images/formatImage';
import { ImageTypeContext } from '../images/ImageTypeContext';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { buildGradientColors } from './buildGradientColors';
import { Description } from './Description';
import { getHeroLogoHeight, getHeroLogoMaxWidth } from './heroLogo';
import {
  BackgroundImage,
  type Edge,
  HEADING,
  HeroContainer,
  LinearGradientOverlay,
  MetadataContainer,
  OverflowContainer,
  TaglineText,
  TextContainer,
} from './heroParts';
import {
  getChannelLogoImageHeight,
  getHeroContainerHeight,
  getTitleImageHeight,
} from './heroSizes';
import { Title } from './Title';

export interface HeroBackground {
  imageUrl?: string;
  /** Desktop only. */
  backgroundColour?: string;
  gradientTop?: boolean;
  gradientBottom?: boolean;
  gradientLeft?: boolean;
  gradientRight?: boolean;
}

export interface CardStyleHeroContentProps {
  /** Markdown, as is the description. */
  title?: string;
  /** URL of an image that replaces the title. */
  titleImage?: string;
  description?: string;
  tagline?: string;
  channelLogo?: string;
  badges?: readonly BadgeRecord[];
  background?: HeroBackground;
  heroComponentsDisplay?: { showTitle?: string; showDescription?: string };
  /** The side of the text; the image is on the opposite side. */
  alignmentHorizontal?: string;
  alignmentVertical?: string;
  textAlignment?: string;
  withBorder?: boolean;
  /** Sizes the logo and title image by the hero logo rules. */
  unifiedImageDimensions?: boolean;
  testID?: string;
}

/** On TV, the text side always gets a gradient. */
function getShadedEdges(background: HeroBackground, alignment: string, viewport: Viewport): Edge[] {
  const isTelevision = viewport === Viewport.TV;
  const { gradientTop, gradientBottom, gradientLeft, gradientRight } = background;
  const edges: [Edge, boolean | undefined][] = [
    ['top', gradientTop],
    ['bottom', gradientBottom],
    ['left', gradientLeft || (isTelevision && alignment !== HorizontalAlignment.RIGHT)],
    ['right', gradientRight || (isTelevision && alignment !== HorizontalAlignment.LEFT)],
  ];
  return edges.filter(([, isShaded]) => isShaded).map(([edge]) => edge);
}

type HeroTitleProps = Pick<
  CardStyleHeroContentProps,
  'title' | 'titleImage' | 'textAlignment' | 'unifiedImageDimensions'
>;

function HeroTitle({ title, titleImage, textAlignment, unifiedImageDimensions }: HeroTitleProps) {
  const theme = useTheme();
  if (!titleImage) return <Title textAlignment={textAlignment} title={title} />;
  const size = unifiedImageDimensions
    ? { height: getHeroLogoHeight(theme), maxWidth: getHeroLogoMaxWidth(theme) }
    : { height: getTitleImageHeight(theme) };
  return (
    <AutoWidthImage
      {...HEADING}
      {...size}
      accessibilityLabel={title}
      resizeMode={unifiedImageDimensions ? 'contain' : undefined}
      unifiedImageDimensions={unifiedImageDimensions}
      uri={titleImage}
    />
  );
}

/** A hero panel: the image fades into the background colour, with the text beside it. */
export function CardStyleHeroContent({
  title,
  titleImage,
  description,
  tagline,
  channelLogo,
  badges = [],
  background = {},
  heroComponentsDisplay = {},
  alignmentHorizontal = HorizontalAlignment.LEFT,
  alignmentVertical,
  textAlignment,
  withBorder = true,
  unifiedImageDimensions = false,
  testID,
}: CardStyleHeroContentProps) {
  const theme = useTheme();
  const { imageType } = useContext(ImageTypeContext);
  const { imageUrl, backgroundColour } = background;
  const pixels = Math.round(getHeroContainerHeight(theme) * PixelRatio.get());
  const colors = buildGradientColors(theme, backgroundColour);
  const edges = getShadedEdges(background, alignmentHorizontal, theme.viewport);
  const hasTitle = heroComponentsDisplay.showTitle !== HeroDisplayMode.DISABLED;
  const hasDescription =
    heroComponentsDisplay.showDescription !== HeroDisplayMode.DISABLED &&
    theme.viewport !== Viewport.MOBILE;
  const idOf = (part: string) => testID && `${testID}-${part}`;

  return (
    <HeroContainer
      backgroundColour={backgroundColour}
      testID={idOf('container')}
      withBorder={withBorder}
    >
      <OverflowContainer>
        {!!imageUrl && (
          <BackgroundImage
            alignmentHorizontal={alignmentHorizontal}
            testID={idOf('background-image')}
            uri={formatImage(imageUrl, 'AUTO', pixels, imageType)}
          />
        )}
        {edges.map(edge => (
          <LinearGradientOverlay
            alignmentHorizontal={alignmentHorizontal}
            colors={colors}
            edge={edge}
            key={edge}
          />
        ))}
        <MetadataContainer alignmentVertical={alignmentVertical} testID={idOf('metadata')}>
          <TextContainer alignmentHorizontal={alignmentHorizontal} textAlignment={textAlignment}>
            {badges.length > 0 && <BadgeList badges={badges} testID={idOf('badges')} />}
            {!!channelLogo && (
              <AutoWidthImage
                height={getChannelLogoImageHeight(theme)}
                unifiedImageDimensions={unifiedImageDimensions}
                uri={channelLogo}
              />
            )}
            {hasTitle && (
              <HeroTitle
                textAlignment={textAlignment}
                title={title}
                titleImage={titleImage}
                unifiedImageDimensions={unifiedImageDimensions}
              />
            )}
            {hasDescription && (
              <Description description={description} textAlignment={textAlignment} />
            )}
            {!!tagline && <TaglineText>{tagline}</TaglineText>}
          </TextContainer>
        </MetadataContainer>
      </OverflowContainer>
    </HeroContainer>
  );
}
