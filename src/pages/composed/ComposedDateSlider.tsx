import { cloneElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LABELS } from '#/labels/LABELS';
import { useChangeAnnouncement } from '#/platform/announcement/useChangeAnnouncement';
import { device } from '#/platform/device';
import { Style } from '#/theme/Style';
import { getBuiltElements } from './builtElements';

interface ComposedDateSliderProps {
  back?: ReactNode;
  text?: ReactNode;
  forward?: ReactNode;
}

/** Icon buttons use their label for screen readers only. */
const withLabel = (arrow: ReactNode, label: string) =>
  getBuiltElements<{ label: string }>(arrow).map(button => cloneElement(button, { label }));

// On phones, the announcement replaces it.
const LIVE_REGION = device.isBrowser ? 'polite' : undefined;

/** The month shown, between arrows to the previous and the next. */
export function ComposedDateSlider({ back, forward, text }: ComposedDateSliderProps) {
  const months = getBuiltElements<{ text: string }>(text);
  useChangeAnnouncement(months.map(({ props }) => props.text ?? '').join(' '));
  return (
    <View style={styles.row}>
      {withLabel(back, LABELS.previousMonth)}
      <View aria-live={LIVE_REGION} style={styles.month}>
        {months}
      </View>
      {withLabel(forward, LABELS.nextMonth)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
  },
  // The minimum keeps the next arrow under the finger as the month changes.
  month: { flexShrink: 1, minWidth: 100, alignItems: 'center' },
});
