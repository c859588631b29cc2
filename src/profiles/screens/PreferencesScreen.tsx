import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { QORText } from '#/components/QORText';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { NavigateType } from '#/navigation/navigate';
import { dismissOverlay } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { PreferencesContent } from './PreferencesContent';

interface PreferencesScreenProps {
  componentId: string;
  navigationType?: NavigateType | 'root';
  /** False hides the gradient under the top bar. */
  topbarGradient?: boolean;
}

const SLIDE_HEIGHT = 800;
const SLIDE_DURATION = 250;
const ICON_SIZE = 20;

/** Slides up over the screen, with its own header and close button. */
function SlidingOverlay({ componentId, children }: { componentId: string; children: ReactNode }) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const { progress, leave } = useOverlayTransition(SLIDE_DURATION);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * SLIDE_HEIGHT }],
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, slide]}>
      <View style={[styles.header, { top: Style.STATUS_BAR_HEIGHT }]}>
        <Touchable
          accessibilityLabel={getLabel(LABELS.close)}
          hitSlop={Style.hitSlop()}
          onPress={() => leave(() => dismissOverlay(componentId))}
          style={styles.close}
          testID={TestIDs.CLOSE}
        >
          <Icon height={ICON_SIZE} icon="Close" width={ICON_SIZE} />
        </Touchable>
        <QORText numberOfLines={1} role="heading" style={[styles.title, { fontFamily }]}>
          {getLabel(LABELS.editProfile)}
        </QORText>
      </View>
      {children}
    </Animated.View>
  );
}

/** The user's settings, as a regular screen or as an overlay above the player. */
export function PreferencesScreen({ navigationType, ...props }: PreferencesScreenProps) {
  const content = <PreferencesContent {...props} />;
  if (navigationType !== 'overlay') return content;
  return <SlidingOverlay componentId={props.componentId}>{content}</SlidingOverlay>;
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 100,
    minHeight: Style.NAVI_BAR_HEIGHT,
    justifyContent: 'center',
  },
  close: { position: 'absolute', start: Style.NAVI_EDGE_PADDING, zIndex: 1 },
  title: {
    paddingHorizontal: 3 * Style.NAVI_EDGE_PADDING,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
});
