import type { ReactNode } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';

/** What the artwork of the kit understands, besides everything that its surface does. */
export interface ArtworkProps extends Omit<SvgProps, 'color' | 'fill' | 'children'> {
  fill?: string;
  color?: string;
  accessibilityRole?: SvgProps['accessibilityRole'];
}

const SIZE = 25;

/** The surface on which every icon of the kit is drawn; it speaks only when it has a name. */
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
      accessible={Boolean(svgProps.accessibilityLabel)}
      fill={fill}
      height={height}
      viewBox={viewBox}
      width={width}
    />
  );
}
