import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { generateImageUrlWithDimension } from '#/components/images/getImageSource';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { getTextColorOn } from '#/lib/colors/highlight';
import { Image } from '#/platform/image';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from './cardTheme';

interface WhereToWatchProps {
  logoUrl?: string;
  name?: string;
  /** Uses the card layout instead of the inline one. */
  featured?: boolean;
}

const LOGO_HEIGHT = isTablet ? 40 : 32;
const WIDE_LOGO_HEIGHT = isTablet ? 35 : 28;
const NAME_SIZE = isTablet ? Style.FONT_SIZE_SMALL : Style.FONT_SIZE_SMALLER;
/** Logos above this aspect ratio count as wide and are rendered shorter. */
const WIDE = 1.5;

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    availableOn: {
      marginEnd: Style.GUTTER_X_SMALL,
      color: Style.WHITE_COLOR,
      fontFamily: fonts.primaryName,
      fontSize: Style.FONT_SIZE_SMALL,
    },
    name: { fontFamily: fonts.primaryName, fontSize: NAME_SIZE },
    nowhere: {
      flexShrink: 1,
      color: Style.TEXT_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: NAME_SIZE,
    },
  }),
);

function fitLogo({ width, height }: ImageSize): ImageSize {
  const renderedHeight = width > height * WIDE ? WIDE_LOGO_HEIGHT : LOGO_HEIGHT;
  return { width: (renderedHeight * width) / height, height: renderedHeight };
}

/** Renders the logo once its size is known, which is immediately if it is cached. */
function Logo({ url, name }: { url: string; name?: string }) {
  const uri = generateImageUrlWithDimension(url, 'AUTO', LOGO_HEIGHT * 2) ?? url;
  const [size, setSize] = useState(() => imageSizes.known(uri));
  useEffect(() => {
    let isShown = true;
    imageSizes.measure(uri).then(
      measured => {
        if (isShown && measured.height > 0) setSize(measured);
      },
      () => {
        // If the logo fails to load, render nothing.
      },
    );
    return () => {
      isShown = false;
    };
  }, [uri]);
  if (!size) return null;
  return (
    <Image
      accessibilityLabel={name}
      resizeMode="contain"
      source={{ uri }}
      style={[styles.logo, fitLogo(size)]}
    />
  );
}

/** Shows the broadcaster of an event that isn't available here. */
export function WhereToWatch({ logoUrl, name, featured = false }: WhereToWatchProps) {
  const primary = useRealm()?.theme.colors.primary;
  const texts = getStyles(useCardTheme());
  const isNowhere = !logoUrl && !name;
  return (
    <View style={featured ? styles.featured : styles.plain}>
      {featured && !isNowhere && (
        <QORText style={texts.availableOn}>{getLabel(LABELS.availableOn)}</QORText>
      )}
      {!!logoUrl && <Logo key={logoUrl} name={name} url={logoUrl} />}
      {!logoUrl && !!name && (
        <View style={[styles.nameBox, { backgroundColor: primary }]}>
          <QORText style={[texts.name, { color: getTextColorOn(primary) }]}>{name}</QORText>
        </View>
      )}
      {isNowhere && <QORText style={texts.nowhere}>{getLabel(LABELS.wtwNotAvailable)}</QORText>}
    </View>
  );
}

const styles = StyleSheet.create({
  // Beside the words, a narrow card may leave it less than its width.
  logo: { flexShrink: 1 },
  featured: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: Style.GUTTER_SMALL,
  },
  plain: { flex: isTablet ? undefined : 1, justifyContent: 'flex-end', alignItems: 'flex-start' },
  nameBox: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: Style.GUTTER_XX_SMALL,
    borderRadius: 2,
  },
});
