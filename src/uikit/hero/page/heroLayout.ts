import { Platform, type ViewStyle } from 'react-native';
import { createThemedStyles } from '../../styling/createThemedStyles';
import { variant } from '../../styling/variant';
import type { Theme } from '../../theme/types';
import { Viewport } from '../../theme/vocabulary';

export const IMAGE_RATIO = 9 / 16;

export const isWideViewport = ({ viewport }: Theme): boolean =>
  viewport === Viewport.DESKTOP || viewport === Viewport.TV;

export const getScaleMultiplier = (theme: Theme): number => theme.scaleMultiplier ?? 1;

/** The space above the content and the key art on wide viewports. */
export const getWideTopMargin = (theme: Theme): number =>
  Platform.isTV ? theme.gutter * getScaleMultiplier(theme) : theme.topBarHeight;

interface HeroLayout {
  root: ViewStyle;
  content: ViewStyle;
}

function getLayout(theme: Theme, minHeight: number | undefined): HeroLayout {
  const { gap, gutter, topBarHeight, maxContentWidth } = theme;
  const narrowRoot = { marginTop: topBarHeight, gap };
  const getWideRoot = (defaultHeight: number): ViewStyle => ({
    flexDirection: 'row',
    gap,
    minHeight: (minHeight || defaultHeight) * getScaleMultiplier(theme),
  });
  return variant<HeroLayout>(theme, {
    mobile: { root: narrowRoot, content: { width: '100%' } },
    tablet: {
      root: narrowRoot,
      content: {
        alignSelf: 'center',
        width: '100%',
        maxWidth: maxContentWidth,
        paddingHorizontal: Platform.OS === 'web' ? 0 : gap,
      },
    },
    desktop: { root: getWideRoot(510), content: { marginTop: topBarHeight, maxWidth: '40%' } },
    tv: {
      root: { ...getWideRoot(710), paddingHorizontal: Platform.isTV ? gutter : 0 },
      content: { marginTop: getWideTopMargin(theme), maxWidth: '44.44%' },
    },
  });
}

/** What the logo art style changes. */
function getLogoLayout(theme: Theme): HeroLayout {
  const { gap, gutter, topBarHeight } = theme;
  const narrowRoot = { paddingTop: topBarHeight, marginTop: -topBarHeight };
  return variant<HeroLayout>(theme, {
    mobile: { root: narrowRoot, content: { paddingHorizontal: gutter, gap: 16 } },
    tablet: { root: narrowRoot, content: { maxWidth: 512, gap: 16 } },
    desktop: {
      root: { marginTop: -(topBarHeight + gap), minHeight: 104 },
      content: { maxWidth: 660, gap: 16 },
    },
    tv: {
      root: {
        marginTop: -topBarHeight,
        ...(Platform.isTV && { minHeight: 104 * getScaleMultiplier(theme) }),
      },
      content: { maxWidth: 920, gap: 32 },
    },
  });
}

const CENTERED: ViewStyle = { width: '100%', alignItems: 'center', justifyContent: 'center' };

export const getHeroStyles = createThemedStyles(
  (theme, isLogoStyle: boolean, minHeight: number | undefined) => {
    const { root, content } = getLayout(theme, minHeight);
    const logo = isLogoStyle ? getLogoLayout(theme) : undefined;
    return {
      root: { ...root, ...(logo && { ...CENTERED, ...logo.root }) },
      content: { gap: theme.gap, ...content, ...logo?.content },
      header: { alignItems: isLogoStyle ? 'center' : undefined },
      group: { gap: theme.gap },
      playback: { marginBottom: Platform.isTV && theme.viewport === Viewport.TV ? theme.gap : 0 },
      actions: { flexDirection: 'row', flexWrap: 'wrap', gap: Platform.isTV ? 0 : theme.gap },
      metadataItem: { marginVertical: Math.floor(theme.gap / 2) },
    };
  },
);
