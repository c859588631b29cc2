import { useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

interface ScreenReaderProps {
  announcement?: string;
  liveRegion?: 'off' | 'polite' | 'assertive';
}

const isIos = Platform.OS === 'ios';
const WHOLE: object = { 'aria-atomic': true };

/** Says a text to screen readers whenever it changes, and shows nothing. */
export function ScreenReader({ announcement = '', liveRegion = 'polite' }: ScreenReaderProps) {
  useEffect(() => {
    // An iPhone knows no regions that speak by themselves.
    if (isIos && announcement) AccessibilityInfo.announceForAccessibility(announcement);
  }, [announcement]);
  return (
    <View {...WHOLE} aria-live={liveRegion} style={styles.region}>
      <TextBlock color="transparent" text={announcement} />
    </View>
  );
}

/** What is see-through as a whole isn't there for Android's screen reader either. */
const styles = StyleSheet.create({
  region: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
