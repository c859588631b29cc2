import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { DependencyManager } from '#/realm/DependencyManager';
import { Images } from '#/theme/images/Images';
import { AnimatedImage } from './AnimatedImage';

interface LogoProps {
  /** Gives the box that the logo fits into. */
  style?: StyleProp<ViewStyle>;
  large?: boolean;
}

/** The application's logo, spoken as the application's name. */
export function Logo({ style, large = false }: LogoProps) {
  // A realm may have brought a logo of its own since the last drawing.
  'use no memo';
  const appName = DependencyManager.getInstance()?.appSettings.displayName;
  return (
    <View accessible accessibilityLabel={appName} role="img" style={style} testID={TestIDs.LOGO}>
      <AnimatedImage
        resizeMode="contain"
        source={large ? Images.largeLogo : Images.logo}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
