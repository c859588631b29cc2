import { RefreshControl as SystemRefreshControl } from 'react-native';
import type { RefreshControlProps } from './types';

/** Loads a list anew when it is pulled down past its top. */
export function RefreshControl({ color, accessibilityLabel: _, ...props }: RefreshControlProps) {
  return <SystemRefreshControl {...props} colors={color ? [color] : undefined} tintColor={color} />;
}
