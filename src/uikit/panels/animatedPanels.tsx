import { useEffect } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { startAnimation } from '../motion/startAnimation';
import type { PanelWrapperProps } from './types';

/** The filter panel's height on phones and its width elsewhere. */
export const PANEL_SIZE = 430;
const DURATION = 300;

/**
 * Slides a panel in over the page: from the bottom on phones, else from the end edge. It uses a
 * modal, because native has no fixed position, and a closed modal is out of every focus order.
 */
export function AnimatedFilterList({
  isVisible = false,
  isMobile = false,
  isRtL = false,
  onClose,
  children,
}: PanelWrapperProps) {
  const offset = useSharedValue(PANEL_SIZE);
  useEffect(() => {
    startAnimation(offset, isVisible ? 0 : PANEL_SIZE, DURATION);
  }, [offset, isVisible]);
  const sliding = useAnimatedStyle(() => ({
    transform: [
      isMobile ? { translateY: offset.get() } : { translateX: offset.get() * (isRtL ? -1 : 1) },
    ],
  }));
  if (!isVisible) return null;
  return (
    <Modal
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      // On iOS a modal has its own, whatever the app is locked to.
      supportedOrientations={isMobile ? ['portrait'] : ['portrait', 'landscape']}
      transparent
    >
      <Pressable aria-hidden onPress={onClose} style={styles.backdrop} tabIndex={-1} />
      <Animated.View style={[isMobile ? styles.bottom : styles.side, sliding]}>
        {children}
      </Animated.View>
    </Modal>
  );
}

/** Slides the sort panel in on phones; elsewhere it is a popover in its container. */
export function AnimatedSortList(props: PanelWrapperProps) {
  if (props.isMobile) return <AnimatedFilterList {...props} />;
  return props.isVisible ? <View style={styles.popover}>{props.children}</View> : null;
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  bottom: { position: 'absolute', start: 0, end: 0, bottom: 0 },
  side: { position: 'absolute', top: 0, end: 0, bottom: 0 },
  popover: { position: 'absolute', zIndex: 106, top: 55, end: 80 },
});
