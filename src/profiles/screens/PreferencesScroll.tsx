import { ScrollView, StyleSheet } from 'react-native';
import { Preferences } from '#/profiles/preferences/Preferences';
import type { PreferencesProps } from '#/profiles/preferences/types';

/** A list of settings that fills a screen, from beneath its top bar. */
export function PreferencesScroll(props: PreferencesProps) {
  return (
    <ScrollView contentInsetAdjustmentBehavior="automatic" style={styles.screen}>
      <Preferences {...props} useTopDrawBehindOffset />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ screen: { width: '100%' } });
