import { cloneElement, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { Style } from '#/theme/Style';
import { ArtStyle } from '#/uikit/elements/vocabulary';
import { getBuiltElements } from '../builtElements';
import type { ImageAttributes } from '../ComposedImage';
import { contentColumn } from '../contentColumn';
import { Background } from './Background';
import { KEY_ART_ASPECT_RATIO } from './KeyArt';
import type { BuiltImage } from './types';

interface ComposedGridHeroProps {
  heading?: ReactNode;
  image?: BuiltImage;
  /** Renders the logo and text instead of the backdrop. A page has one hero for each. */
  isFlatListHeader?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** The top of a grid page. */
export function ComposedGridHero({
  heading,
  image,
  isFlatListHeader,
  testID,
  children,
}: ComposedGridHeroProps) {
  const window = useWindowDimensions();
  if (!isFlatListHeader) {
    const color = image?.props.backgroundColor;
    return (
      <View style={styles.backdrop} testID={testID}>
        <Background
          artStyle={ArtStyle.LOGO_WITH_DESCRIPTION}
          backgroundColor={color}
          height={color ? window.height : Math.ceil(window.width / KEY_ART_ASPECT_RATIO)}
          image={image}
          width={window.width}
        />
      </View>
    );
  }

  const [title] = getBuiltElements<ImageAttributes>(heading);
  const body = getBuiltElements(children);
  return (
    <View style={[contentColumn, styles.foreground]} testID={testID}>
      {title?.props.source ? (
        <View accessibilityLabel={title.props.altText} accessible role="img" style={styles.logo}>
          {cloneElement(title, { resizeMode: 'contain' })}
        </View>
      ) : (
        <View style={styles.title}>{title}</View>
      )}
      {body.length > 0 && <View style={styles.body}>{body}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, start: 0 },
  foreground: {
    alignItems: 'center',
    gap: Style.GRID_HERO_CONTENT_SPACING,
    marginBottom: Style.GRID_HERO_MARGIN_BOTTOM,
  },
  title: { marginTop: Style.GUTTER_SMALL },
  logo: { width: '100%', maxWidth: 220, height: 56 },
  body: { maxWidth: isTablet ? 512 : '100%', paddingHorizontal: Style.CONTENT_PADDING },
});
