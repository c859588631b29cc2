import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { PerformanceMonitor } from '#/base/performance/PerformanceMonitor';
import { TestIDs } from '#/base/TestIDs';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';

const MONITORING_INTERVAL = 1000;

interface ButtonProps {
  title: string;
  testID: string;
  onPress: () => void;
}

function ToolbarButton({ title, testID, onPress }: ButtonProps) {
  return (
    <Pressable accessibilityRole="button" style={styles.button} testID={testID} onPress={onPress}>
      <QORText style={styles.text}>{title}</QORText>
    </Pressable>
  );
}

function useMonitoring(isMonitoring: boolean): void {
  const count = useRef(0);
  useEffect(() => {
    if (!isMonitoring) return undefined;
    const timer = setInterval(() => {
      count.current += 1;
      PerformanceMonitor.snapshotPerformance({ type: `monitor ${count.current}` });
    }, MONITORING_INTERVAL);
    return () => clearInterval(timer);
  }, [isMonitoring]);
}

function TagRow({ onDone }: { onDone: () => void }) {
  const [tag, setTag] = useState('');
  const save = () => {
    PerformanceMonitor.saveResult(tag);
    onDone();
  };
  return (
    <View style={[styles.bar, styles.tagRow]}>
      <TextInput
        accessibilityLabel="Tag"
        style={[styles.input, styles.text]}
        testID={TestIDs.PERFORMANCE_RESULT_TAG_INPUT}
        value={tag}
        onChangeText={setTag}
      />
      <ToolbarButton title="OK" testID={TestIDs.SUBMIT_PERFORMANCE_RESULT_TAG} onPress={save} />
    </View>
  );
}

/** Overlays every screen in e2e builds on iOS. */
export function PerformanceMonitorToolbar(props: Record<string, unknown>) {
  const [isMonitoring, setMonitoring] = useState(false);
  const [isTagRowShown, setTagRowShown] = useState(false);
  useMonitoring(isMonitoring);

  return (
    <View style={styles.bar}>
      <ToolbarButton
        title="Snapshot"
        testID={TestIDs.SNAPSHOT_PERFORMANCE}
        onPress={() => PerformanceMonitor.snapshotPerformance({ ...props, type: 'snapshot' })}
      />
      <ToolbarButton
        title={isMonitoring ? 'Monitoring OFF' : 'Monitoring ON'}
        testID={
          isMonitoring ? TestIDs.TURN_OFF_PERFORMANCE_MONITOR : TestIDs.TURN_ON_PERFORMANCE_MONITOR
        }
        onPress={() => setMonitoring(!isMonitoring)}
      />
      <ToolbarButton
        title="Save"
        testID={TestIDs.SAVE_PERFORMANCE_RESULTS}
        onPress={() => setTagRowShown(!isTagRowShown)}
      />
      {isTagRowShown && <TagRow onDone={() => setTagRowShown(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: '100%',
    height: Style.GUTTER_BIG,
    backgroundColor: Style.BLACK_COLOR,
    opacity: 0.7,
  },
  tagRow: { ...StyleSheet.absoluteFill, opacity: 1 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  input: { flex: 2, padding: 0 },
  text: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
