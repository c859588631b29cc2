/** Skeleton shapes that stand in for content while it loads. */
import { type DimensionValue, View, type ViewProps } from 'react-native';
import { Colors } from '#/lib/colors/Colors';

interface ShapeProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
}

/** Groups shapes, and marks the region as loading for screen readers. */
export function Placeholder(props: ViewProps) {
  return <View {...props} aria-busy />;
}

export function PlaceholderRect({ width = '100%', height = 12, borderRadius = 4 }: ShapeProps) {
  return (
    <View aria-hidden style={{ width, height, borderRadius, backgroundColor: Colors.GREY_BG }} />
  );
}

export function PlaceholderCircle({ size }: { size: number }) {
  return <PlaceholderRect borderRadius={size / 2} height={size} width={size} />;
}
