import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { useFocusReturn } from '../../focus';
import { fill } from './fill';
import { VisibilityContext } from './VisibilityContext';

export interface LayerProps {
  /** A hidden layer stays mounted and laid out, so lists keep their scroll position. */
  isVisible?: boolean;
  /** An inactive layer receives no touches or focus and is hidden from screen readers. */
  isActive: boolean;
  /**
   * Returns the screen reader's focus when the layer is active again. Browsers do it in every layer.
   */
  returnsFocus?: boolean;
  /** A layer that covers nothing, such as a toast's, leaves the browser's focus where it is. */
  isPassThrough?: boolean;
  children: ReactNode;
}

export function Layer({ isVisible = true, isActive, returnsFocus = false, children }: LayerProps) {
  useFocusReturn(isActive, returnsFocus);
  const isOnScreen = useContext(VisibilityContext) && isVisible;
  return (
    <View
      accessibilityElementsHidden={!isActive}
      // Otherwise an active layer is flattened, and each change moves its screens to a new parent.
      collapsable={false}
      importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
      pointerEvents={isActive ? 'box-none' : 'none'}
      style={[fill, { opacity: isVisible ? 1 : 0 }]}
    >
      <VisibilityContext value={isOnScreen}>{children}</VisibilityContext>
    </View>
  );
}
