import { isRecord } from '#/lib/isRecord';
import type { ElementStyle, StyleValue } from '#/uikit/elements/types';
import { Viewport } from '#/uikit/theme/vocabulary';

const VIEWPORTS: readonly string[] = Object.values(Viewport);
/** Matches only a number with an optional unit; shorthands such as `border` stay strings. */
const LENGTH = /^\s*([+-]?(?:\d+\.?\d*|\.\d+))(?:[a-z]+|%)?\s*$/i;

function parseValue(value: StyleValue): StyleValue {
  const [, number] = typeof value === 'string' ? (LENGTH.exec(value) ?? []) : [];
  return number === undefined ? value : Number(number);
}

/** Resolves an element's style for a viewport and converts lengths to numbers. */
export function parseElementStyle(
  style: Record<string, StyleValue | ElementStyle> = {},
  viewport = '',
): ElementStyle {
  const own = isRecord(style) && Object.hasOwn(style, viewport) ? style[viewport] : undefined;
  const merged = { ...style, ...(typeof own === 'object' ? own : undefined) };
  const entries = Object.entries(merged).filter(([name]) => !VIEWPORTS.includes(name));
  return Object.fromEntries(
    entries.map(([name, value]) => [name, parseValue(value as StyleValue)]),
  );
}
