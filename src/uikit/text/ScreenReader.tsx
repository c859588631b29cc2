import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnouncement } from '#/platform/announcement';
import { isWebOnly } from '../buttons/useWebAttributes';
import { TextBlock } from './TextBlock';

interface ScreenReaderProps {
  announcement?: string;
  liveRegion?: 'off' | 'polite' | 'assertive';
}

const WHOLE: object = { 'aria-atomic': true };

/** Announces text to screen readers whenever it changes; renders nothing visible. */
export function ScreenReader({ announcement = '', liveRegion = 'polite' }: ScreenReaderProps) {
  useAnnouncement(announcement, liveRegion);
  // Browsers announce what changes in a region, not one that appears together with its text.
  const text = useDeferredValue(announcement, '');
  return (
    <View {...WHOLE} aria-hidden={!isWebOnly} aria-live={liveRegion} style={styles.region}>
      <TextBlock color="transparent" text={text} />
    </View>
  );
}

const styles = StyleSheet.create({
  region: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
});
