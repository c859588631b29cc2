import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import Svg, { type SvgProps } from 'react-native-svg';

/** Props of the kit's icons, extending the SVG props. */
export interface ArtworkProps extends Omit<SvgProps, 'color' | 'fill' | 'children'> {
  fill?: string;
  color?: string;
  accessibilityRole?: SvgProps['accessibilityRole'];
}

const SIZE = 25;

/** The SVG root of every kit icon; accessible only when it has a label. */
export function IconBase({
  viewBox = '0 0 32 32',
  width = SIZE,
  height = SIZE,
  fill = '#D8D8D8',
  color: _color,
  ...svgProps
}: ArtworkProps & { children?: ReactNode }) {
  return (
    <Svg
      {...svgProps}
      // In the browser the prop would reach the DOM as an unknown attribute.
      accessible={Platform.OS === 'web' ? undefined : Boolean(svgProps.accessibilityLabel)}
      fill={fill}
      height={height}
      viewBox={viewBox}
      width={width}
    />
  );
}
