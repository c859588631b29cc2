import { StyleSheet, View } from 'react-native';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { Images } from '#/theme/images/Images';

export function NavbarCenterBrandLogo() {
  return (
    <View style={styles.area}>
      <AnimatedImage resizeMode="contain" source={Images.logo} style={styles.logo} />
    </View>
  );
}

const styles = StyleSheet.create({
  // On iOS its provider is as high as the bar.
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 90, height: 36 },
});
