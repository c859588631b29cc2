import { View, type ViewProps } from 'react-native';

/** In fractions of the view's size. */
interface Point {
  x: number;
  y: number;
}

export interface LinearGradientProps extends ViewProps {
  colors: readonly string[];
  /** Where each colour is, from 0 at the start to 1 at the end. Evenly spread by default. */
  locations?: readonly number[];
  /** Defaults to the top. */
  start?: Point;
  /** Defaults to the bottom. */
  end?: Point;
}

const TOP: Point = { x: 0.5, y: 0 };
const BOTTOM: Point = { x: 0.5, y: 1 };

/** CSS names a side or corner instead of points, and counts from the opposite one. */
function toCss({ colors, locations, start = TOP, end = BOTTOM }: LinearGradientProps): string {
  const { x, y } = { x: end.x - start.x, y: end.y - start.y };
  const horizontal = x && (x > 0 ? 'right' : 'left');
  const vertical = y && (y > 0 ? 'bottom' : 'top');
  const axis = x ? 'x' : 'y';
  const isReversed = (x || y) < 0;
  const stops = colors.map((color, index) => {
    const location = locations?.[index] ?? index / (colors.length - 1);
    const position = start[axis] + (end[axis] - start[axis]) * location;
    return `${color} ${Math.round((isReversed ? 1 - position : position) * 1000) / 10}%`;
  });
  return `linear-gradient(to ${[vertical, horizontal].filter(Boolean).join(' ')}, ${stops.join(', ')})`;
}

/** A view with a gradient as its background. */
export function LinearGradient(props: LinearGradientProps) {
  const { colors, locations, start, end, style, ...view } = props;
  return <View {...view} style={[style, { backgroundImage: toCss(props) }]} />;
}
