import { StyleSheet, View } from 'react-native';
import { RegisteredComponent } from '#/platform/navigation/view/ScreenInstanceView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { SideOverlay } from '../config/types';

/** Renders a registered screen beside the video. */
export function SidePanel({ component: { name, initialProps } }: Pick<SideOverlay, 'component'>) {
  const { left, right } = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { marginEnd: Math.max(left, right) }]}>
      <RegisteredComponent
        component={{ componentId: name, componentName: name }}
        props={initialProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flexBasis: '45%' } });
