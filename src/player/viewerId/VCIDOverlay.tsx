import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import type { RootState } from '#/base/store';
import type { ContentId } from '#/content/types';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { DependencyManager } from '#/realm/DependencyManager';
import { AvailabilityState } from '#/realm/vocabulary';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useViewerIdMessages } from './useViewerIdMessages';
import { ExidFormat, VCIDPosition } from './vocabulary';

interface VCIDOverlayProps {
  id?: ContentId;
  type?: string;
  isFullScreen?: boolean;
}

const PLACES: Readonly<Record<VCIDPosition, ViewStyle>> = {
  [VCIDPosition.CENTRE]: { justifyContent: 'center', alignItems: 'center' },
  [VCIDPosition.TOP_LEFT]: { justifyContent: 'flex-start', alignItems: 'flex-start' },
  [VCIDPosition.TOP_RIGHT]: { justifyContent: 'flex-start', alignItems: 'flex-end' },
  [VCIDPosition.BOTTOM_LEFT]: { justifyContent: 'flex-end', alignItems: 'flex-start' },
  [VCIDPosition.BOTTOM_RIGHT]: { justifyContent: 'flex-end', alignItems: 'flex-end' },
  [VCIDPosition.DYNAMIC]: {},
};

const isSwitchedOn = () =>
  DependencyManager.getRealmData()?.settings.vcidInjection === AvailabilityState.ENABLED;

/** Shows the viewer's id over the video when the backend requests it. Touches pass through. */
export function VCIDOverlay({ id, type, isFullScreen = false }: VCIDOverlayProps) {
  const { top } = useSafeAreaInsets();
  const [isEnabled] = useState(isSwitchedOn);
  const shown = useViewerIdMessages(isEnabled, { id, type });
  const viewerId = useSelector(
    (state: RootState) => AuthenticationSelectors.getSessionUser(state)?.sub,
  );
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  if (!shown) return null;

  const { exidFormat, position = VCIDPosition.TOP_LEFT } = shown;
  return (
    <View
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        isFullScreen ? styles.fullScreen : { ...styles.layer, marginTop: top },
        PLACES[position],
      ]}
    >
      <QORText style={[styles.text, { fontFamily }]}>
        {exidFormat === ExidFormat.LONG ? viewerId : viewerId?.split('|')[0]}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { padding: Style.GUTTER_SMALL },
  fullScreen: { padding: Style.GUTTER_BIG },
  text: {
    color: Style.WHITE_COLOR,
    fontSize: isTablet ? Style.FONT_SIZE_BIGGER : Style.FONT_SIZE_TITLE,
  },
});
