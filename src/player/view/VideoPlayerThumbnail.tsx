import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { LinearGradient } from '#/platform/gradient';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { BackButton } from './BackButton';

interface VideoPlayerThumbnailProps {
  uri?: string;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  fadeDuration?: number;
  showCloseButton?: boolean;
  /** How far the status bar covers the thumbnail. */
  topInset?: number;
  onBackPress?: () => void;
  children?: ReactNode;
}

const SHADE = ['rgba(0,0,0,0.30)', 'rgba(0,0,0,0.75)'] as const;

/** The thumbnail shown instead of the player, with its children on top. */
export function VideoPlayerThumbnail({
  uri,
  width,
  height,
  style,
  fadeDuration,
  showCloseButton = true,
  topInset = 0,
  onBackPress,
  children,
}: VideoPlayerThumbnailProps) {
  return (
    <View style={[{ width, height }, style]}>
      <ProgressiveImage
        fadeDuration={fadeDuration}
        height={height}
        placeholder={Images.videoPlaceholder}
        source={{ uri }}
        style={styles.image}
        width={width}
      />
      <LinearGradient colors={SHADE} pointerEvents="none" style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.content]}>{children}</View>
      {showCloseButton && (
        <BackButton
          hitSlop={Style.hitSlop()}
          icon="Close"
          iconHeight={20}
          iconWidth={20}
          onPress={onBackPress}
          style={[styles.close, { top: topInset + 11 }]}
          testID={TestIDs.CLOSE}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.5)' },
  content: { justifyContent: 'center', alignItems: isTablet ? 'flex-start' : 'center' },
  close: { position: 'absolute', start: 9, zIndex: 1, paddingBottom: 0 },
});
