import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getImageSource } from '#/components/images/getImageSource';
import { Icon } from '#/components/images/Icon';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Image } from '#/platform/image';
import { LeanView } from '#/platform/leanViews';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { IMAGE_FADE } from '#/uikit/images/imageFade';
import { EPG_CHANNEL_HEIGHT, EPG_CHANNEL_WIDTH } from './guideSizes';

interface EPGChannelLogoProps {
  logoUrl?: string;
  name?: string;
  isFavourite?: boolean;
  withBackground?: boolean;
}

function Tile({ isFavourite, children }: { isFavourite?: boolean; children: ReactNode }) {
  return (
    <LeanView styles={[styles.tile]}>
      {children}
      {isFavourite && (
        <View style={styles.star}>
          <Icon icon="Star" width={6} height={6} style={{ padding: 0 }} />
        </View>
      )}
    </LeanView>
  );
}

/** A channel's logo, or its name if the logo is missing or fails to load. */
export function EPGChannelLogo({
  logoUrl,
  name,
  isFavourite,
  withBackground,
}: EPGChannelLogoProps) {
  // Tracked by URL, so that the failure doesn't carry over when the channel changes.
  const [failedUrl, setFailedUrl] = useState<string>();
  const fonts = useRealm()?.theme.fonts;
  if (logoUrl && logoUrl !== failedUrl) {
    return (
      <Tile isFavourite={isFavourite}>
        <LeanView styles={[styles.inside, withBackground && styles.background]}>
          <Image
            fadeDuration={IMAGE_FADE}
            loading="eager"
            onError={() => setFailedUrl(logoUrl)}
            resizeMode="contain"
            source={getImageSource({ source: { uri: logoUrl }, width: 2 * EPG_CHANNEL_WIDTH })}
            style={styles.logo}
          />
        </LeanView>
      </Tile>
    );
  }
  if (!name) return <View style={styles.empty} />;
  return (
    <Tile isFavourite={isFavourite}>
      <View style={[styles.inside, styles.background, styles.nameBox]}>
        <QORText numberOfLines={3} style={[styles.name, { fontFamily: fonts?.primaryName }]}>
          {name}
        </QORText>
      </View>
    </Tile>
  );
}

const styles = StyleSheet.create({
  tile: {
    position: 'relative',
    width: EPG_CHANNEL_WIDTH,
    height: EPG_CHANNEL_HEIGHT,
    padding: 2,
    borderRadius: Style.BORDER_RADIUS,
  },
  inside: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  background: {
    padding: 2,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.15),
  },
  logo: { flex: 1, alignSelf: 'stretch' },
  star: { position: 'absolute', top: 6, start: 6 },
  nameBox: { padding: 5 },
  name: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLER, textAlign: 'center' },
  empty: { height: Style.GUTTER },
});
