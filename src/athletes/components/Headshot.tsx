import { StyleSheet, View } from 'react-native';
import { Images } from '#/theme/images/Images';
import { Style } from '#/theme/Style';
import { RULE_COLOR } from './metrics';
import { PlaceholderImage } from './PlaceholderImage';
import { WinnerBadge } from './WinnerBadge';

interface HeadshotProps {
  url?: string;
  size: number;
  /** The label key of a badge over the bottom edge. */
  badge?: string;
}

/** One size for all headshots, so that every screen shares the cached image. */
const REQUESTED_SIZE = 300;

export function Headshot({ url, size, badge }: HeadshotProps) {
  return (
    <View>
      <PlaceholderImage
        containerStyle={[styles.image, { width: size, height: size }]}
        placeholder={Images.headshotPlaceholder}
        requestedImageHeight={REQUESTED_SIZE}
        requestedImageWidth={REQUESTED_SIZE}
        resizeMode="cover"
        source={url}
      />
      {!!badge && (
        <View style={styles.badge}>
          <WinnerBadge label={badge} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { borderRadius: Style.BORDER_RADIUS_L, backgroundColor: RULE_COLOR },
  badge: { position: 'absolute', bottom: -6, left: -12, right: -12, alignItems: 'center' },
});
