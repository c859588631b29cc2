import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { DependencyManager } from '#/realm/DependencyManager';
import { Images } from '#/theme/images/Images';
import { AnimatedImage } from './AnimatedImage';

interface LogoProps {
  /** Sets the box that the logo is fitted into. */
  style?: StyleProp<ViewStyle>;
  large?: boolean;
}

/** The app logo, with the app name as its accessibility label. */
export function Logo({ style, large = false }: LogoProps) {
  // The realm may have replaced the logo since the last render.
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
