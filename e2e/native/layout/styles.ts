import type { Color, PhoneStyle } from './hostTree';

/** Animated styles carry their worklets under this key, and are read again at every layout. */
export const LIVE = 'liveStyles';

/** Merges a style into `result`, as React Native's `StyleSheet.flatten` does. */
export function flattenStyle(style: unknown, result: PhoneStyle = {}): PhoneStyle {
  if (Array.isArray(style)) for (const part of style) flattenStyle(part, result);
  else if (typeof style === 'object' && style !== null) {
    Object.assign(result, style);
    const live = (style as PhoneStyle)[LIVE] as (() => object)[] | undefined;
    for (const getStyle of live ?? []) flattenStyle(getStyle(), result);
  }
  return result;
}

/** A CSS colour, from one or from the ARGB integer that `processColor` returns. */
export function toCssColor(color: unknown): string | undefined {
  if (typeof color === 'string') return color;
  if (typeof color !== 'number') return undefined;
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(shift => (color >>> shift) & 255);
  return `rgba(${red},${green},${blue},${(alpha ?? 255) / 255})`;
}

export const isOpaque = (color: Color): boolean => {
  const css = toCssColor(color) ?? 'transparent';
  const alpha = css.match(/^rgba\(.*,\s*([\d.]+)\)$/)?.[1];
  const hex = css.match(/^#.{6}(..)$/)?.[1];
  return (
    css !== 'transparent' && Number(alpha ?? (hex ? Number.parseInt(hex, 16) / 255 : 1)) > 0.85
  );
};

type Side = 'Top' | 'Right' | 'Bottom' | 'Left';

/** The value of `padding*` or `border*Width` on one physical side. */
export function getSide(
  style: PhoneStyle,
  pattern: string,
  side: Side,
  isRightToLeft: boolean,
): unknown {
  const isVertical = side === 'Top' || side === 'Bottom';
  const logical = (side === 'Left') === isRightToLeft ? 'End' : 'Start';
  const names = isVertical ? [side, 'Vertical', ''] : [side, logical, 'Horizontal', ''];
  return names.map(name => style[pattern.replace('*', name)]).find(value => value !== undefined);
}
