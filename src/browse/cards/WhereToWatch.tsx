import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { generateImageUrlWithDimension } from '#/components/images/getImageSource';
import { QORText } from '#/components/QORText';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Image } from '#/platform/image';
import { imageSizes } from '#/platform/image/imageSizes';
import type { ImageSize } from '#/platform/image/types';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from './cardTheme';

interface WhereToWatchProps {
  logoUrl?: string;
  name?: string;
  /** On a card, in place of beside other texts. */
  featured?: boolean;
}

const LOGO_HEIGHT = isTablet ? 40 : 32;
const WIDE_LOGO_HEIGHT = isTablet ? 35 : 28;
const NAME_SIZE = isTablet ? Style.FONT_SIZE_SMALL : Style.FONT_SIZE_SMALLER;
/** From this ratio on a logo counts as wide, and is drawn less high. */
const WIDE = 1.5;

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    availableOn: {
      marginEnd: Style.GUTTER_X_SMALL,
      color: Style.WHITE_COLOR,
      fontFamily: fonts.primaryName,
      fontSize: Style.FONT_SIZE_SMALL,
    },
    name: { color: Style.WHITE_COLOR, fontFamily: fonts.primaryName, fontSize: NAME_SIZE },
    nowhere: {
      flexShrink: 1,
      color: Style.TEXT_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: NAME_SIZE,
    },
  }),
);

function fitLogo({ width, height }: ImageSize): ImageSize {
  const drawnHeight = width > height * WIDE ? WIDE_LOGO_HEIGHT : LOGO_HEIGHT;
  return { width: (drawnHeight * width) / height, height: drawnHeight };
}

/** The logo once its proportions are known, which they are at once when it was shown before. */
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
        // A logo that can't be had leaves its place empty.
      },
    );
    return () => {
      isShown = false;
    };
  }, [uri]);
  if (!size) return null;
  return (
    <Image accessibilityLabel={name} resizeMode="contain" source={{ uri }} style={fitLogo(size)} />
  );
}

/** Who shows an event that isn't shown here. */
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
          <QORText style={texts.name}>{name}</QORText>
        </View>
      )}
      {isNowhere && <QORText style={texts.nowhere}>{getLabel(LABELS.wtwNotAvailable)}</QORText>}
    </View>
  );
}

const styles = StyleSheet.create({
  featured: { flexDirection: 'row', alignItems: 'center', marginBottom: Style.GUTTER_SMALL },
  plain: { flex: isTablet ? undefined : 1, justifyContent: 'flex-end', alignItems: 'flex-start' },
  nameBox: {
    paddingHorizontal: Style.GUTTER_X_SMALL,
    paddingVertical: Style.GUTTER_XX_SMALL,
    borderRadius: 2,
  },
});
