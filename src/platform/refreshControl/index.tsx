import { RefreshControl as SystemRefreshControl } from 'react-native';
import type { RefreshControlProps } from './types';

/** Pull-to-refresh for a list. */
export function RefreshControl({ color, accessibilityLabel: _, ...props }: RefreshControlProps) {
  return <SystemRefreshControl {...props} colors={color ? [color] : undefined} tintColor={color} />;
}
