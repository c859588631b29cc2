import {
  Align,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { PhoneStyle } from './hostTree';

/** Returns false for a value that a phone ignores. */
type Setter = (node: Node, value: unknown) => boolean;

const setters: Record<string, Setter> = {};

function call(node: Node, method: string, ...args: unknown[]): void {
  (node as unknown as Record<string, (...args: unknown[]) => void>)[method]?.(...args);
}

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** `flex-start` is `FlexStart` in Yoga. */
const toEnumKey = (value: string) =>
  ({ nowrap: 'NoWrap', ltr: 'LTR', rtl: 'RTL' })[value] ??
  value.split('-').map(capitalize).join('');

const KEYWORDS: Record<string, [values: object, initial: number]> = {
  alignContent: [Align, Align.FlexStart],
  alignItems: [Align, Align.Stretch],
  alignSelf: [Align, Align.Auto],
  direction: [Direction, Direction.Inherit],
  display: [Display, Display.Flex],
  flexDirection: [FlexDirection, FlexDirection.Column],
  flexWrap: [Wrap, Wrap.NoWrap],
  justifyContent: [Justify, Justify.FlexStart],
  overflow: [Overflow, Overflow.Visible],
};
const setKeyword =
  (method: string, values: object, initial: number): Setter =>
  (node, value) => {
    const chosen = value == null ? initial : Reflect.get(values, toEnumKey(String(value)));
    call(node, method, chosen ?? initial);
    return chosen !== undefined;
  };
for (const [name, [values, initial]] of Object.entries(KEYWORDS)) {
  setters[name] = setKeyword(`set${capitalize(name)}`, values, initial);
}
setters['position'] = setKeyword('setPositionType', PositionType, PositionType.Relative);

/** A phone takes numbers, percentages and sometimes "auto", but no other CSS length. */
const setLength =
  (method: string, ...args: unknown[]): Setter =>
  (node, value) => {
    const length =
      typeof value === 'object' && value && '__getValue' in value
        ? (value.__getValue as () => unknown)()
        : value;
    const isValid =
      length == null || typeof length === 'number' || /^(auto|-?[\d.]+%)$/.test(String(length));
    const isAuto = length === 'auto' && /Padding|Border|Gap|Min|Max|Position/.test(method);
    call(node, method, ...args, isValid && !isAuto ? (length ?? undefined) : undefined);
    return isValid;
  };
const LENGTHS = ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'];
for (const name of [...LENGTHS, 'flex', 'flexBasis', 'flexGrow', 'flexShrink']) {
  setters[name] = setLength(`set${capitalize(name)}`);
}
setters['gap'] = setLength('setGap', Gutter.All);
setters['rowGap'] = setLength('setGap', Gutter.Row);
setters['columnGap'] = setLength('setGap', Gutter.Column);
setters['aspectRatio'] = (node, value) => {
  const [width = Number.NaN, height = 1] = String(value ?? '')
    .split('/')
    .map(Number);
  node.setAspectRatio(value ? width / height : undefined);
  return value == null || width > 0;
};

const EDGES: Record<string, Edge> = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Inline: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Block: Edge.Vertical,
  Top: Edge.Top,
  BlockStart: Edge.Top,
  Bottom: Edge.Bottom,
  BlockEnd: Edge.Bottom,
  Left: Edge.Left,
  Right: Edge.Right,
  Start: Edge.Start,
  InlineStart: Edge.Start,
  End: Edge.End,
  InlineEnd: Edge.End,
};
for (const [suffix, edge] of Object.entries(EDGES)) {
  setters[`margin${suffix}`] = setLength('setMargin', edge);
  setters[`padding${suffix}`] = setLength('setPadding', edge);
  setters[`border${suffix}Width`] = setLength('setBorder', edge);
  setters[`inset${suffix}`] = setLength('setPosition', edge);
  if (/^[A-Z][a-z]+$/.test(suffix)) {
    setters[suffix.toLowerCase()] = setLength('setPosition', edge);
  }
}

/** Passes on what changed between two styles. Returns the values that a phone ignores. */
export function applyStyle(node: Node, before: PhoneStyle, after: PhoneStyle): string[] {
  const names = Object.keys({ ...before, ...after });
  const changed = names.filter(name => before[name] !== after[name]);
  return changed
    .filter(name => setters[name]?.(node, after[name]) === false)
    .map(name => `${name}: ${after[name]}`);
}
