import type { ReactNode } from 'react';
import { View } from 'react-native';
import { fill } from './fill';

export interface LayerProps {
  /** Out of sight it stays mounted and keeps its layout, so that lists keep their place. */
  isVisible?: boolean;
  /** Otherwise it takes no touches and no focus, and screen readers pass over it. */
  isActive: boolean;
  children: ReactNode;
}

export function Layer({ isVisible = true, isActive, children }: LayerProps) {
  return (
    <View
      accessibilityElementsHidden={!isActive}
      importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
      pointerEvents={isActive ? 'box-none' : 'none'}
      style={[fill, { opacity: isVisible ? 1 : 0 }]}
    >
      {children}
    </View>
  );
}
