import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isWebOnly } from '../../buttons/useWebAttributes';
import { type BuiltElement, toElements } from '../../elements/builtElements';
import { ArtStyle, ElementType } from '../../elements/vocabulary';
import { useTheme } from '../../theme/ThemeProvider';
import { BackgroundTypes } from '../../theme/vocabulary';
import { Background } from './Background';
import { HeroHeading } from './HeroHeading';
import { getHeroStyles, isWideViewport } from './heroLayout';
import { KeyArt } from './KeyArt';

export interface HeroProps {
  artStyle?: ArtStyle;
  /** A title, or an image element for a logo. */
  heading?: BuiltElement;
  image?: BuiltElement;
  liveIndicator?: ReactNode;
  actions?: ReactNode;
  /** The metadata. */
  children?: ReactNode;
  /** Desktop and TV only. */
  minHeight?: number;
  testID?: string;
}

/** The large block that presents a page's item: artwork, heading, buttons and metadata. */
export function Hero({
  artStyle: requestedStyle = ArtStyle.THUMBNAIL,
  heading,
  image,
  liveIndicator,
  actions,
  children,
  minHeight,
  testID,
}: HeroProps) {
  const theme = useTheme();
  const { width, height } = useWindowDimensions();
  const isLogoStyle = requestedStyle === ArtStyle.LOGO_WITH_DESCRIPTION;
  const artStyle = theme.forceKeyArtThumbnail && !isLogoStyle ? ArtStyle.THUMBNAIL : requestedStyle;
  const isWide = isWideViewport(theme);
  const styles = getHeroStyles(theme, isLogoStyle, minHeight);
  const getTestID = (suffix: string) => testID && `${testID}-${suffix}`;
  const buttons = toElements(actions);
  const metadataItems = toElements(children);

  const actionRow = buttons.length > 0 && (
    <View style={styles.playback} testID={getTestID('playback-wrapper')}>
      <View style={styles.actions}>{actions}</View>
    </View>
  );
  const metadata = metadataItems.length > 0 && (
    <View testID={getTestID('metadata-wrapper')}>
      {metadataItems.map((item, index) => (
        <View
          focusable={isWebOnly && item.props.data?.$type !== ElementType.BUTTON_LIST}
          key={item.key ?? index}
          style={styles.metadataItem}
        >
          {item}
        </View>
      ))}
    </View>
  );
  const keyArt = artStyle === ArtStyle.THUMBNAIL && (
    <KeyArt height={height} image={image} testID={getTestID('content-image')} width={width} />
  );

  return (
    <View style={styles.root} testID={testID}>
      <Background
        artStyle={artStyle}
        backgroundType={isLogoStyle ? BackgroundTypes.GRADIENT_PRIMARY_COLOR : undefined}
        height={height}
        image={image}
        testID={getTestID('background')}
        width={width}
      />
      {!isWide && keyArt}
      <View style={styles.content} testID={getTestID('content-container')}>
        <View style={styles.header} testID={getTestID('hero-header')}>
          {!!liveIndicator && <View>{liveIndicator}</View>}
          {heading && <HeroHeading heading={heading} isLogoStyle={isLogoStyle} testID={testID} />}
        </View>
        <View style={styles.group}>
          {!isWide && actionRow}
          {metadata}
          {isWide && actionRow}
        </View>
      </View>
      {isWide && keyArt}
    </View>
  );
}
