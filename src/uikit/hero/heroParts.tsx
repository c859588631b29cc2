/** The layers of a card-style hero, back to front. */

import type { ReactNode } from 'react';
import { type ImageStyle, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { HorizontalAlignment, VerticalAlignment } from '#/content/pageVocabulary';
import type { GradientColors } from '#/lib/colors/gradientFrom';
import { LinearGradient } from '#/platform/gradient';
import { Image } from '#/platform/image';
import { QORText } from '#/text/QORText';
import { IMAGE_FADE } from '../images/imageFade';
import { createThemedStyles } from '../styling/createThemedStyles';
import { em } from '../styling/em';
import { variant } from '../styling/variant';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';
import { Direction, Viewport } from '../theme/vocabulary';
import { getHeroContainerHeight } from './heroSizes';

const WIDE = 16 / 9;

interface HeroContainerProps extends ViewProps {
  withBorder?: boolean;
  backgroundColour?: string;
}

const getPanelStyles = createThemedStyles(theme => ({
  panel: {
    width: '100%',
    height: getHeroContainerHeight(theme),
    backgroundColor: theme.colors.background,
  },
  framed: {
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: variant(theme, { mobile: 0.5, tablet: 0.5, desktop: 2, tv: 2 }),
    borderColor: 'rgba(255, 255, 255, 0.2)',
  },
}));

/** The panel; a custom background colour applies on desktop only. */
export function HeroContainer({
  withBorder = true,
  backgroundColour,
  style,
  ...viewProps
}: HeroContainerProps) {
  const theme = useTheme();
  const styles = getPanelStyles(theme);
  const isTinted = Boolean(backgroundColour) && theme.viewport === Viewport.DESKTOP;
  return (
    <View
      {...viewProps}
      style={[
        styles.panel,
        withBorder && styles.framed,
        isTinted && { backgroundColor: backgroundColour },
        style,
      ]}
    />
  );
}

/** Clips its children to the panel, even when the panel has no border. */
export function OverflowContainer(viewProps: ViewProps) {
  return <View {...viewProps} style={layout.overflow} />;
}

/**
 * Opposite the text, at a fixed aspect ratio and full height; on phones the image fills the panel.
 */
const getImagePosition = (theme: Theme, alignment: string): ViewStyle => {
  if (theme.viewport === Viewport.MOBILE) return { start: 0, end: 0 };
  const width = Math.round(getHeroContainerHeight(theme) * WIDE);
  if (alignment === HorizontalAlignment.CENTER) {
    return { width, start: '50%', marginStart: -width / 2 };
  }
  return alignment === HorizontalAlignment.RIGHT ? { width, start: 0 } : { width, end: 0 };
};

const getImageStyles = createThemedStyles((theme, alignment: string) => ({
  image: { position: 'absolute', top: 0, bottom: 0, ...getImagePosition(theme, alignment) },
}));

interface BackgroundImageProps {
  uri: string;
  alignmentHorizontal: string;
  testID?: string;
}

export function BackgroundImage({ uri, alignmentHorizontal, testID }: BackgroundImageProps) {
  const styles = getImageStyles(useTheme(), alignmentHorizontal);
  const style = styles.image as ImageStyle;
  return <Image fadeDuration={IMAGE_FADE} source={{ uri }} style={style} testID={testID} />;
}

export type Edge = 'top' | 'bottom' | 'left' | 'right';

const POINTS: Record<Edge, { x: number; y: number }> = {
  top: { x: 0.5, y: 0 },
  bottom: { x: 0.5, y: 1 },
  left: { x: 0, y: 0.5 },
  right: { x: 1, y: 0.5 },
};
const OPPOSITES: Record<Edge, Edge> = {
  top: 'bottom',
  bottom: 'top',
  left: 'right',
  right: 'left',
};

/** In RTL the image's position is mirrored, and so are its gradient edges. */
const toPhysicalEdge = (edge: Edge, { direction }: Theme): Edge =>
  direction === Direction.RTL && (edge === 'left' || edge === 'right') ? OPPOSITES[edge] : edge;

interface LinearGradientOverlayProps {
  /** The edge where the gradient starts. */
  edge: Edge;
  colors: GradientColors;
  alignmentHorizontal: string;
}

export function LinearGradientOverlay({
  edge,
  colors,
  alignmentHorizontal,
}: LinearGradientOverlayProps) {
  const theme = useTheme();
  const styles = getImageStyles(theme, alignmentHorizontal);
  const physicalEdge = toPhysicalEdge(edge, theme);
  return (
    <LinearGradient
      colors={colors}
      end={POINTS[OPPOSITES[physicalEdge]]}
      pointerEvents="none"
      start={POINTS[physicalEdge]}
      style={styles.image}
    />
  );
}

const getTextStyles = createThemedStyles(theme => ({
  area: {
    position: 'absolute',
    top: em(theme, variant(theme, { mobile: 1.33, tablet: 1.33, desktop: 4, tv: 2 })),
    bottom: em(theme, variant(theme, { mobile: 1.33, tablet: 1.33, desktop: 4, tv: 2 })),
    start: em(theme, variant(theme, { mobile: 1.33, tablet: 1.33, desktop: 4.5, tv: 3 })),
    end: em(theme, variant(theme, { mobile: 1.33, tablet: 1.33, desktop: 4.5, tv: 3 })),
  },
  column: {
    flexShrink: 0,
    maxWidth: em(theme, variant(theme, { mobile: 20, tablet: 35, desktop: 30, tv: 24 })),
    gap: em(theme, variant(theme, { mobile: 0.66, tablet: 1, desktop: 1, tv: 1 })),
  },
  tagline: {
    color: theme.colors.secondary,
    fontFamily: theme.fonts.secondaryBoldName || theme.fonts.secondaryName,
    fontSize: em(theme, 1),
  },
}));

const JUSTIFY_BY_ALIGNMENT: Record<string, ViewStyle['justifyContent']> = {
  [VerticalAlignment.TOP]: 'flex-start',
  [VerticalAlignment.MIDDLE]: 'center',
};

interface MetadataContainerProps extends ViewProps {
  alignmentVertical?: string;
}

export function MetadataContainer({
  alignmentVertical = '',
  ...viewProps
}: MetadataContainerProps) {
  const styles = getTextStyles(useTheme());
  const justifyContent = JUSTIFY_BY_ALIGNMENT[alignmentVertical] ?? 'flex-end';
  return <View {...viewProps} style={[styles.area, { justifyContent }]} />;
}

interface TextContainerProps extends ViewProps {
  alignmentHorizontal: string;
  textAlignment?: string;
}

const COLUMN_SIDES: Record<string, ViewStyle['alignSelf']> = {
  [HorizontalAlignment.LEFT]: 'flex-start',
  [HorizontalAlignment.RIGHT]: 'flex-end',
};
const ITEM_SIDES: Record<string, ViewStyle['alignItems']> = {
  [HorizontalAlignment.CENTER]: 'center',
  [HorizontalAlignment.RIGHT]: 'flex-end',
};

export function TextContainer({
  alignmentHorizontal,
  textAlignment = '',
  ...viewProps
}: TextContainerProps) {
  const styles = getTextStyles(useTheme());
  const alignSelf = COLUMN_SIDES[alignmentHorizontal] ?? 'center';
  const alignItems = ITEM_SIDES[textAlignment] ?? 'flex-start';
  return <View {...viewProps} style={[styles.column, { alignSelf, alignItems }]} />;
}

export function TitleContainer({ children }: { children?: ReactNode }) {
  return (
    <View {...HEADING} style={layout.title}>
      {children}
    </View>
  );
}

export function TaglineText({ children }: { children?: ReactNode }) {
  return <QORText style={getTextStyles(useTheme()).tagline}>{children}</QORText>;
}

/** Level 2: a page has a single level-1 heading, which is never a hero. */
export const HEADING: object = { accessible: true, role: 'heading', 'aria-level': 2 };

const layout = StyleSheet.create({
  overflow: { width: '100%', height: '100%', overflow: 'hidden' },
  title: { flexShrink: 0, justifyContent: 'flex-end' },
});
