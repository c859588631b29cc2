import type { ElementStyle, StyleValue } from '#/uikit/elements/types';
import { Viewport } from '#/uikit/theme/vocabulary';

const VIEWPORTS: readonly string[] = Object.values(Viewport);
/** A number with or without a unit, and nothing else: a shorthand such as a border's stays a text. */
const LENGTH = /^\s*([+-]?(?:\d+\.?\d*|\.\d+))(?:[a-z]+|%)?\s*$/i;

function parseValue(value: StyleValue): StyleValue {
  const [, number] = typeof value === 'string' ? (LENGTH.exec(value) ?? []) : [];
  return number === undefined ? value : Number(number);
}

/** The style of an element on one kind of screen, its lengths as numbers. */
export function parseElementStyle(
  style: Record<string, StyleValue | ElementStyle> = {},
  viewport = '',
): ElementStyle {
  const own = Object.hasOwn(style, viewport) ? style[viewport] : undefined;
  const merged = { ...style, ...(typeof own === 'object' ? own : undefined) };
  const entries = Object.entries(merged).filter(([name]) => !VIEWPORTS.includes(name));
  return Object.fromEntries(
    entries.map(([name, value]) => [name, parseValue(value as StyleValue)]),
  );
}
