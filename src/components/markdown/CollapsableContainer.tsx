import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FadeAnimation } from '../animations/FadeAnimation';
import { SizeAnimation } from '../animations/SizeAnimation';

interface CollapsableContainerProps {
  isCollapsed?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Collapses its content, and expands it back to its natural height. */
export function CollapsableContainer({
  isCollapsed = false,
  containerStyle,
  children,
}: CollapsableContainerProps) {
  const [height, setHeight] = useState(0);
  return (
    <SizeAnimation visible={!isCollapsed} y={height}>
      <FadeAnimation visible={!isCollapsed}>
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            if (layout.height > 0) setHeight(layout.height);
          }}
          style={[styles.content, containerStyle]}
        >
          {children}
        </View>
      </FadeAnimation>
    </SizeAnimation>
  );
}

const styles = StyleSheet.create({ content: { position: 'absolute', width: '100%' } });
