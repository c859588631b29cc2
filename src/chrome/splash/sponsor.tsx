import { Image, StyleSheet, View } from 'react-native';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

/** Builds without a sponsor ship a 1x1 placeholder image. */
export function hasSponsorLogo(): boolean {
  const source: unknown = Images.sponsorLogo;
  const image = typeof source === 'number' ? Image.resolveAssetSource(source) : Object(source);
  return image.width > 1 && image.height > 1;
}

export function SponsorScreen() {
  return <AnimatedImage source={Images.sponsorLogo} style={StyleSheet.absoluteFill} />;
}

export function SponsorFooter() {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  return (
    <View style={styles.footer}>
      <QORText style={[styles.text, { fontFamily }]}>{getLabel(LABELS.presentedBy)}</QORText>
      <AnimatedImage resizeMode="contain" source={Images.sponsorLogo} style={styles.logo} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: Style.GUTTER_SMALL },
  text: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  logo: { width: Style.LOGO_WIDTH, height: 36 },
});
