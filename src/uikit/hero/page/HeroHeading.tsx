import { useContext } from 'react';
import { View } from 'react-native';
import { isWebOnly } from '../../buttons/useWebAttributes';
import { ComponentsContext } from '../../context/ComponentsContext';
import { type BuiltElement, getStringAttribute } from '../../elements/builtElements';
import { getConstrainedImageDimensions } from '../../images/getConstrainedImageDimensions';
import { Image } from '../../images/Image';
import { useNaturalSize } from '../../images/useNaturalSize';
import { useTheme } from '../../theme/ThemeProvider';
import { getHeroLogoHeight, getHeroLogoMaxWidth } from '../heroLogo';

interface LogoProps {
  source: string;
  altText?: string;
  isCentered: boolean;
  testID?: string;
}

function Logo({ source, altText, isCentered, testID }: LogoProps) {
  const theme = useTheme();
  const { imageType } = useContext(ComponentsContext);
  const natural = useNaturalSize(source);
  const maxWidth = getHeroLogoMaxWidth(theme);
  const height = getHeroLogoHeight(theme);
  return (
    <View
      accessibilityLabel={altText}
      accessibilityRole="image"
      accessible
      focusable={isWebOnly}
      style={{ width: '100%', maxWidth, alignItems: isCentered ? 'center' : 'flex-start' }}
      testID={testID && `${testID}-heading-logo-container`}
    >
      {natural.width ? (
        <Image
          {...getConstrainedImageDimensions(natural.width, natural.height, maxWidth, height)}
          // Not a thumbnail, whose loading tint would show through a transparent logo.
          artStyle="logoWithDescription"
          testID={testID && `${testID}-hero-logo-image`}
          type={imageType}
          url={source}
        />
      ) : (
        <View style={{ width: '100%', height }} />
      )}
    </View>
  );
}

interface HeroHeadingProps {
  heading: BuiltElement;
  isLogoStyle: boolean;
  testID?: string;
}

/** The hero's logo if its heading has one, else the heading. The logo art style prefers a text. */
export function HeroHeading({ heading, isLogoStyle, testID }: HeroHeadingProps) {
  const source = getStringAttribute(heading, 'source');
  const hasText = Boolean(getStringAttribute(heading, 'text') || heading.props['children']);
  const prefersText = isLogoStyle && hasText;
  if (source && !prefersText) {
    const altText = getStringAttribute(heading, 'altText');
    return <Logo altText={altText} isCentered={isLogoStyle} source={source} testID={testID} />;
  }
  return (
    <View focusable={isWebOnly && !prefersText} testID={testID && `${testID}-heading-container`}>
      {heading}
    </View>
  );
}
