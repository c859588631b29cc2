import { useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

interface ScreenReaderProps {
  announcement?: string;
  liveRegion?: 'off' | 'polite' | 'assertive';
}

const isIos = Platform.OS === 'ios';
const WHOLE: object = { 'aria-atomic': true };

/** Announces text to screen readers whenever it changes; renders nothing visible. */
export function ScreenReader({ announcement = '', liveRegion = 'polite' }: ScreenReaderProps) {
  useEffect(() => {
    // iOS has no live regions.
    if (isIos && announcement) AccessibilityInfo.announceForAccessibility(announcement);
  }, [announcement]);
  return (
    <View {...WHOLE} aria-live={liveRegion} style={styles.region}>
      <TextBlock color="transparent" text={announcement} />
    </View>
  );
}

/** No `opacity: 0`: Android's screen reader ignores fully transparent views. */
const styles = StyleSheet.create({
  region: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
