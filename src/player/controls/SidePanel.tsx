import { StyleSheet, View } from 'react-native';
import { RegisteredComponent } from '#/platform/navigation/view/ScreenInstanceView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { SideOverlay } from '../config/types';

interface SidePanelProps extends Pick<SideOverlay, 'component'> {
  /** Below the video, in an upright window. */
  isBelow: boolean;
}

/** Renders a registered screen beside the video. */
export function SidePanel({ component: { name, initialProps }, isBelow }: SidePanelProps) {
  const { left, right } = useSafeAreaInsets();
  return (
    <View style={[isBelow ? styles.below : styles.beside, { marginEnd: Math.max(left, right) }]}>
      <RegisteredComponent
        component={{ componentId: name, componentName: name }}
        props={initialProps}
      />
    </View>
  );
}

// Not as a `flexBasis`, whose percentage Yoga doesn't compute again when the window changes.
const styles = StyleSheet.create({ beside: { width: '45%' }, below: { height: '45%' } });
