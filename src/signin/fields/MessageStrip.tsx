import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { Style } from '#/theme/Style';

/** Slides open below a field, to the measured height of its content. */
export function MessageStrip({ visible, children }: { visible: boolean; children?: ReactNode }) {
  const [height, setHeight] = useState(0);
  return (
    <SizeAnimation nullWhenHidden visible={visible} y={height}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.content}
      >
        {children}
      </View>
    </SizeAnimation>
  );
}

const styles = StyleSheet.create({
  content: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    paddingHorizontal: Style.INPUT_PADDING,
    paddingVertical: Style.GUTTER_XX_SMALL,
  },
});
