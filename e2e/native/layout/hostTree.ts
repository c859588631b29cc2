/** The native views of the mounted app, as react-test-renderer keeps them. */
export interface HostView {
  tag: 'INSTANCE';
  type: string;
  props: HostProps;
  children: HostNode[];
  /** Hidden by a suspended boundary. */
  isHidden: boolean;
  internalInstanceHandle: Fiber;
}

export type HostNode = HostView | { tag: 'TEXT'; text: string };

interface Fiber {
  type: unknown;
  return: Fiber | null;
}

export type ImageSource =
  number | string | { uri?: string; width?: number; height?: number } | null;

/** The props that decide about layout and rendering; the events are called by name. */
export interface HostProps {
  [name: string]: unknown;
  accessible?: boolean;
  adjustsFontSizeToFit?: boolean;
  animatedProps?: { style?: unknown };
  color?: Color;
  contentInset?: Partial<Insets>;
  contentInsetAdjustmentBehavior?: string;
  contentOffset?: Partial<Point>;
  edges?: Partial<Record<keyof Insets, 'off' | 'additive' | 'maximum'>>;
  horizontal?: boolean;
  minimumFontScale?: number;
  multiline?: boolean;
  numberOfLines?: number;
  source?: ImageSource | ImageSource[];
  testID?: string;
  value?: unknown;
}

export type Color = string | number | null | undefined;

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** A flattened style. */
export interface PhoneStyle {
  [name: string]: unknown;
  backgroundColor?: Color;
  color?: Color;
  direction?: 'ltr' | 'rtl';
  fontSize?: number;
  height?: number | string;
  lineHeight?: number;
  opacity?: number;
  transform?: Record<string, number | string>[];
  width?: number | string;
  zIndex?: number;
}

export const isView = (node: HostNode): node is HostView => node.tag === 'INSTANCE';
export const isText = ({ type }: HostView): boolean => type === 'Text' || type === 'TextInput';
/** Android and iOS name it differently. */
export const isSvg = ({ type }: HostView): boolean => type.startsWith('RNSVGSvgView');

export const getText = (node: HostNode): string =>
  isView(node) ? node.children.map(getText).join('') : node.text;

/** The components around a view, nearest first. */
export function describeOwners(view: HostView, count = 5): string {
  const names: string[] = [];
  for (let fiber = view.internalInstanceHandle.return; fiber; fiber = fiber.return) {
    const { type } = fiber as { type: { type?: unknown; render?: unknown } | null };
    const { displayName, name } = Object(type?.type ?? type?.render ?? type);
    const isOwn =
      typeof type !== 'string' &&
      !/^(View|Text|Component|Image|ScrollView|Pressable|Animated.*|.*_withRef)$/.test(
        displayName || name,
      );
    if (isOwn && (displayName || name)) names.push(displayName || name);
    if (names.length === count) break;
  }
  return names.join(' < ');
}
