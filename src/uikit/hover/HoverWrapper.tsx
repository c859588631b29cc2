import { cloneElement, type ReactElement, useState } from 'react';
import { type Role, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { pointer } from '#/platform/pointer';

interface HoverWrapperProps {
  children: ReactElement<{ isActive?: boolean }>;
  style?: StyleProp<ViewStyle>;
  accessibilityRole?: Role;
}

/** Passes the hover state to its child as `isActive`. */
export function HoverWrapper({
  children,
  style,
  accessibilityRole = 'presentation',
}: HoverWrapperProps) {
  const [isActive, setActive] = useState(false);
  const listeners = pointer.isPossible && {
    onPointerEnter: () => setActive(pointer.canHover()),
    onPointerLeave: () => setActive(false),
  };
  return (
    <View {...listeners} role={accessibilityRole} style={[style, isActive && styles.raised]}>
      {cloneElement(children, { isActive })}
    </View>
  );
}

/** A hovered item grows, so it is raised above its neighbours. */
const styles = StyleSheet.create({ raised: { zIndex: 1 } });
