import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { LABELS } from '#/labels/LABELS';
import { haptics } from '#/platform/haptics';
import { Style } from '#/theme/Style';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';
import { OptionImage } from './OptionImage';
import type { WidgetBodyProps, WidgetProps } from './types';
import { WidgetFrame } from './WidgetFrame';

/** Taps are collected this long and sent in one request, even if the widget has closed by then. */
const BATCH_TIME = 400;

function CheerMeter({ widget: { options, results }, canAnswer, submit }: WidgetBodyProps) {
  const theme = useLLTheme();
  /** The counts including the taps that the service hasn't confirmed yet. */
  const [expected, setExpected] = useState<Record<string, number>>({});
  const batch = useRef<Record<string, number>>(undefined);
  const getCount = (id: string) => Math.max(results.counts[id] ?? 0, expected[id] ?? 0);
  const getColor = (index: number) => (index % 2 ? theme.text : theme.primaryButtonBackground);

  const flush = async () => {
    const taps = batch.current;
    batch.current = undefined;
    if (!(await submit({ taps }))) setExpected({});
  };

  const cheer = (id: string) => {
    haptics.selection();
    setExpected({ ...expected, [id]: getCount(id) + 1 });
    if (!batch.current) setTimeout(flush, BATCH_TIME);
    batch.current = { ...batch.current, [id]: (batch.current?.[id] ?? 0) + 1 };
  };

  return (
    <>
      <View style={styles.meter}>
        {options.map(({ id }, index) => (
          <View key={id} style={{ flex: getCount(id) + 1, backgroundColor: getColor(index) }} />
        ))}
      </View>
      <View style={styles.sides}>
        {options.map((option, index) => (
          <Touchable
            disabled={!canAnswer}
            key={option.id}
            onPress={() => cheer(option.id)}
            style={[
              styles.side,
              { backgroundColor: theme.widgetOption, borderBottomColor: getColor(index) },
            ]}
            testID={`widgetOption-${option.id}`}
          >
            <OptionImage option={option} />
            <LLText numberOfLines={1} selectable={false}>
              {option.label}
            </LLText>
            <LLText selectable={false} variant="title">
              {getCount(option.id)}
            </LLText>
          </Touchable>
        ))}
      </View>
    </>
  );
}

export function LLCheerMeterWidget(props: WidgetProps) {
  return <WidgetFrame {...props} Body={CheerMeter} caption={LABELS.engagementCheerMeter} />;
}

const styles = StyleSheet.create({
  meter: { flexDirection: 'row', gap: 2, height: 8, overflow: 'hidden', borderRadius: 4 },
  sides: { flexDirection: 'row', gap: 8 },
  side: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    padding: 8,
    borderBottomWidth: 3,
    borderRadius: Style.BORDER_RADIUS_L,
  },
});
