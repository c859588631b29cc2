import { Direction, Errata, loadYoga, MeasureMode, type Node, type Yoga } from 'yoga-layout/load';
import type { Device, PhoneWindow } from './devices';
import { isStackingContext } from './flattening';
import {
  describeOwners,
  type HostNode,
  type HostProps,
  type HostView,
  type ImageSource,
  type Insets,
  isSvg,
  isText,
  isView,
  type PhoneStyle,
  type Point,
  type Size,
} from './hostTree';
import { LayoutCheck, type LayoutProblem } from './LayoutCheck';
import { flattenStyle, getSide, LIVE } from './styles';
import { getRuns, layOutText, type TextLayout, type TextRun } from './textLayout';
import { applyStyle } from './yogaStyles';

let yoga: Yoga;
export async function loadEngine(): Promise<void> {
  yoga ??= await loadYoga();
}

/** A laid out view. */
export interface Box {
  view: HostView;
  parent: Box | undefined;
  node: Node;
  style: PhoneStyle;
  isRightToLeft: boolean;
  isStackingContext: boolean;
  /** In the parent. */
  frame: Point & Size;
  /** In the window. */
  page: Point;
  text?: TextBox;
  scroll?: ScrollState;
  /** What the system's bars cover of a safe area's provider. */
  insets?: Insets;
}

interface TextBox {
  content: string;
  runs: TextRun[];
  layOut(width: number): TextLayout;
}

export interface ScrollState {
  offset: Point;
  contentSize: Size;
  /** What iOS adds above the content. */
  topInset: number;
  keyboardInset: number;
  hasScrolled: boolean;
}

/** What a box was last synchronised with. */
interface Source {
  props: HostProps;
  isHidden: boolean;
  /** Whether its style depends on more than its props. */
  isLive: boolean;
}

/** See ReactAccessibilityDelegate.kt. */
const ANDROID_ROLES = new Set(
  (
    'none button dropdownlist togglebutton link search image imagebutton keyboardkey text adjustable ' +
    'summary header alert checkbox combobox menu menubar menuitem progressbar radio radiogroup ' +
    'scrollbar spinbutton switch tab tablist timer list grid pager scrollview horizontalscrollview ' +
    'viewgroup webview drawerlayout slidingdrawer iconmenu toolbar'
  ).split(' '),
);

const FILL = { position: 'absolute', left: 0, top: 0, right: 0, bottom: 0 };
const HIDDEN = { display: 'none' };
const square = (size: number) => ({ width: size, height: size });

/** The styles that native components have of their own, or lose in React Native's mocks. */
const NATIVE_STYLES: Record<string, (props: HostProps) => object> = {
  ActivityIndicator: ({ size }) =>
    square(typeof size === 'number' ? size : size === 'large' ? 36 : 20),
  AndroidSwitch: () => ({ width: 47, height: 27 }),
  DateTimePicker: () => ({ width: 320, height: 216 }),
  RCTRefreshControl: () => HIDDEN,
  RCTScrollView: ({ horizontal }) => ({
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: horizontal ? 'row' : 'column',
    overflow: 'scroll',
  }),
  RCTSwitch: () => ({ width: 51, height: 31 }),
  RNSScreen: () => FILL,
  RNSScreenStackHeaderConfig: () => HIDDEN,
  WebView: () => ({ flex: 1, overflow: 'hidden' }),
};

const getSvgLength = (value: unknown) =>
  typeof value === 'string' && !value.endsWith('%') ? Number.parseFloat(value) : (value ?? '100%');

const getStyle = ({ props }: { props: HostProps }): PhoneStyle =>
  flattenStyle(props.animatedProps?.style, flattenStyle(props.style));

/** After a launch in a right-to-left language, React Native turns "left" into "start". */
function swapSides(style: PhoneStyle): void {
  for (const name of Object.keys(style)) {
    const logical = name.replace(/left$/i, 'Start').replace(/right$/i, 'End');
    if (name.startsWith('border') || logical === name) continue;
    style[logical === 'Start' || logical === 'End' ? logical.toLowerCase() : logical] ??=
      style[name];
    delete style[name];
  }
}

/** Lays the native views out with Yoga, as React Native does. */
export class PhoneLayout {
  readonly boxes = new Map<HostView, Box>();
  /** What a phone has ignored or thrown on since the launch. */
  readonly problems = new Map<string, LayoutProblem>();
  window: PhoneWindow;
  keyboardHeight = 0;
  private readonly config = yoga.Config.create();
  private readonly root: Node;
  private readonly sources = new WeakMap<Box, Source>();
  private readonly children = new WeakMap<Node, Node[]>();

  constructor(
    readonly device: Device,
    private readonly getImageSize: (source: ImageSource) => Size | undefined,
    /** Whether React Native knows a colour; browsers know more. */
    private readonly isColor: (value: string) => boolean,
  ) {
    this.window = device.portrait;
    this.config.setUseWebDefaults(false);
    this.config.setPointScaleFactor(device.scale);
    this.config.setErrata(Errata.All);
    this.root = yoga.Node.create(this.config);
  }

  get isAndroid(): boolean {
    return this.device.platform === 'android';
  }

  update(views: HostNode[]): void {
    const { width, height } = this.window;
    const mounted = new Set<HostView>();
    this.setChildren(this.root, this.syncAll(views, undefined, mounted));
    this.root.setWidth(width);
    this.root.setHeight(height);
    const direction = this.device.isArabic ? Direction.RTL : Direction.LTR;
    this.root.calculateLayout(width, height, direction);
    for (const [view, { node }] of this.boxes) {
      if (mounted.has(view)) continue;
      this.boxes.delete(view);
      node.free();
    }
    this.placeAll(views, { x: 0, y: 0 });
  }

  free(): void {
    for (const { node } of this.boxes.values()) node.free();
    this.boxes.clear();
    this.root.free();
    this.config.free();
  }

  private setChildren(node: Node, children: Node[]): void {
    const current = this.children.get(node) ?? [];
    const isSame = children.every((child, index) => child === current[index]);
    if (isSame && children.length === current.length) return;
    while (node.getChildCount() > 0) node.removeChild(node.getChild(0));
    for (const [index, child] of children.entries()) {
      child.getParent()?.removeChild(child);
      node.insertChild(child, index);
    }
    this.children.set(node, children);
  }

  private syncAll(nodes: HostNode[], parent: Box | undefined, mounted: Set<HostView>): Node[] {
    for (const node of nodes) {
      if (!isView(node) && node.text)
        this.report(LayoutCheck.TEXT_OUTSIDE, node.text, parent?.view);
    }
    return nodes.filter(isView).map(view => this.sync(view, parent, mounted));
  }

  private sync(view: HostView, parent: Box | undefined, mounted: Set<HostView>): Node {
    mounted.add(view);
    let box = this.boxes.get(view);
    if (!box) {
      box = {
        view,
        parent,
        node: yoga.Node.create(this.config),
        style: {},
        isRightToLeft: false,
        isStackingContext: true,
        frame: { x: 0, y: 0, width: 0, height: 0 },
        page: { x: 0, y: 0 },
      };
      this.boxes.set(view, box);
    }
    box.parent = parent;
    const source = this.sources.get(box);
    if (
      !source ||
      source.isLive ||
      source.props !== view.props ||
      source.isHidden !== view.isHidden
    ) {
      this.syncStyle(box);
    }
    if (isText(view)) this.syncText(box);
    else if (!isSvg(view)) this.setChildren(box.node, this.syncAll(view.children, box, mounted));
    return box.node;
  }

  private report(check: LayoutCheck, detail: string, view: HostView | undefined): void {
    const description = `"${detail}" in ${view && describeOwners(view)}`;
    this.problems.set(`${check} ${detail}`, { check, description });
  }

  private syncStyle(box: Box): void {
    const { view, parent, node } = box;
    const { type, props, isHidden } = view;
    const own = getStyle(view);
    const style: PhoneStyle = { ...NATIVE_STYLES[type]?.(props), ...own };
    const scrollView = isContent(box) ? parent?.view : undefined;
    if (scrollView) {
      if (scrollView.props.horizontal) style['flexDirection'] = 'row';
      flattenStyle(scrollView.props['contentContainerStyle'], style);
    }
    if (type === 'Modal') {
      const { width, height } = this.window;
      Object.assign(style, { position: 'absolute', width, height });
    }
    if (isSvg(view)) {
      style.width ??= getSvgLength(props['bbWidth'] ?? props['width']) as string;
      style.height ??= getSvgLength(props['bbHeight'] ?? props['height']) as string;
    }
    if (type === 'RNCSafeAreaView') this.addInsets(box, style);
    if (type === 'Image' && style.width === undefined && props.source) {
      const source = Array.isArray(props.source) ? props.source[0] : props.source;
      const size = source && (Object(source).width ? Object(source) : this.getImageSize(source));
      style.width = size?.width;
      style.height ??= size?.height;
    }
    if (isHidden) style['display'] = 'none';
    if (this.device.isArabic) swapSides(style);
    for (const value of applyStyle(node, box.style, style)) {
      this.report(LayoutCheck.IGNORED_STYLE, value, view);
    }
    for (const [name, value] of Object.entries({ ...props, ...style })) {
      if (/color$/i.test(name) && typeof value === 'string' && !this.isColor(value)) {
        this.report(LayoutCheck.IGNORED_STYLE, `${name}: ${value}`, view);
      }
    }
    const role = props['accessibilityRole'];
    if (role && !ANDROID_ROLES.has(String(role))) {
      this.report(LayoutCheck.UNKNOWN_ROLE, String(role), view);
    }
    box.style = style;
    box.isStackingContext = isStackingContext(box, this.isAndroid);
    const isLive =
      LIVE in own || Boolean(scrollView) || /^(RNCSafeAreaView|Image|Modal)$/.test(type);
    this.sources.set(box, { props, isHidden, isLive });
  }

  private syncText(box: Box): void {
    const { view, node, text } = box;
    const { props, type } = view;
    let parent: Pick<HostView, 'children' | 'props'> = view;
    let numberOfLines = props.numberOfLines;
    if (type === 'TextInput') {
      const value = String(props.value || props['defaultValue'] || '');
      const shown = props['secureTextEntry'] ? '•'.repeat(value.length) : value;
      parent = {
        props,
        children: [{ tag: 'TEXT', text: shown || String(props['placeholder'] ?? ' ') }],
      };
      numberOfLines = props.multiline ? 0 : 1;
    }
    const runs = getRuns(parent, getStyle, this.device.fontScale);
    const describeRun = ({ font, letterSpacing, style, text: words }: TextRun) =>
      [font, letterSpacing, style.lineHeight, style.color, words].join('|');
    const content = [...runs.map(describeRun), numberOfLines].join('\n');
    if (text?.content === content) return;
    const layouts = new Map<number, TextLayout>();
    const { adjustsFontSizeToFit, minimumFontScale } = props;
    const fitting = { adjustsFontSizeToFit, minimumFontScale, numberOfLines };
    const options = { ...fitting, isAndroid: this.isAndroid, style: box.style };
    const layOut = (width: number) => {
      const key = Math.round(width * 100);
      const layout = layouts.get(key) ?? layOutText(runs, width, options);
      layouts.set(key, layout);
      return layout;
    };
    box.text = { content, runs, layOut };
    if (text) node.markDirty();
    else {
      const { scale } = this.device;
      const roundUp = (value: number) => Math.ceil(value * scale - 0.001) / scale;
      node.setMeasureFunc((width, widthMode, height, heightMode) => {
        const limit = widthMode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width;
        const size = box.text?.layOut(limit) ?? { width: 0, height: 0 };
        const isLimited = heightMode === MeasureMode.AtMost;
        const natural = Math.min(
          roundUp(size.height),
          isLimited ? height : Number.POSITIVE_INFINITY,
        );
        return {
          width: widthMode === MeasureMode.Exactly ? width : roundUp(size.width),
          height: heightMode === MeasureMode.Exactly ? height : natural,
        };
      });
    }
  }

  private addInsets({ view, parent }: Box, style: PhoneStyle): void {
    let provider = parent;
    while (provider && !provider.insets) provider = provider.parent;
    const insets = provider?.insets ?? this.window.insets;
    const { edges = {}, mode = 'padding' } = view.props;
    for (const side of ['Top', 'Right', 'Bottom', 'Left'] as const) {
      const name = side.toLowerCase() as keyof Insets;
      const rule = edges[name] ?? 'off';
      if (rule === 'off') continue;
      const own = Number(getSide(style, `${mode}*`, side, false)) || 0;
      style[`${mode}${side}`] =
        rule === 'maximum' ? Math.max(own, insets[name]) : own + insets[name];
    }
  }

  private placeAll(nodes: HostNode[], origin: Point): void {
    for (const node of nodes) {
      const box = isView(node) && this.boxes.get(node);
      if (box) this.place(box, origin);
    }
  }

  private place(box: Box, origin: Point): void {
    const { node, view, parent, style } = box;
    const { left, top, width, height } = node.getComputedLayout();
    box.frame = { x: left, y: top, width, height };
    // A modal has a window of its own.
    box.page = view.type === 'Modal' ? { x: 0, y: 0 } : { x: origin.x + left, y: origin.y + top };
    const inherited = parent?.isRightToLeft ?? this.device.isArabic;
    box.isRightToLeft = style.direction ? style.direction === 'rtl' : inherited;
    if (view.type === 'RNCSafeAreaProvider') box.insets = this.getInsets(box);
    const isScrollView = view.type === 'RCTScrollView';
    const content = isScrollView ? view.children.filter(isView).at(-1) : undefined;
    const contentBox = content && this.boxes.get(content);
    const shift = contentBox
      ? this.placeContent(box, contentBox.node.getComputedLayout())
      : { x: 0, y: 0 };
    this.placeAll(view.children, { x: box.page.x - shift.x, y: box.page.y - shift.y });
  }

  /** Updates a scroll view's state. Returns how far its content is shifted. */
  private placeContent(box: Box, content: Size & { left: number }): Point {
    const { view, frame } = box;
    const { horizontal, contentOffset } = view.props;
    const topInset = this.getContentInset(box, 'top');
    const { width, height } = content;
    const before = box.scroll;
    const scroll: ScrollState = before ?? {
      offset: { x: 0, y: -topInset, ...contentOffset },
      contentSize: { width, height },
      topInset,
      keyboardInset: 0,
      hasScrolled: false,
    };
    if (scroll.topInset !== topInset && scroll.offset.y === -scroll.topInset) {
      scroll.offset = { ...scroll.offset, y: -topInset };
    }
    // A right-to-left row starts at its right end, which is the largest offset.
    const hidden = Math.max(width - frame.width, 0);
    const isReversed = Boolean(horizontal) && box.isRightToLeft;
    if (isReversed) {
      const added = before ? width - scroll.contentSize.width : 0;
      const x = scroll.hasScrolled ? scroll.offset.x + added : hidden;
      scroll.offset = { x: Math.min(x, hidden), y: 0 };
    }
    Object.assign(scroll, { contentSize: { width, height }, topInset });
    box.scroll = scroll;
    return isReversed && hidden > 0 ? { x: scroll.offset.x + content.left, y: 0 } : scroll.offset;
  }

  /** What iOS adds to the content of a scroll view on one side. */
  getContentInset(box: Box, side: 'top' | 'bottom'): number {
    if (this.isAndroid) return 0;
    const {
      contentInset,
      contentInsetAdjustmentBehavior: mode = 'never',
      horizontal,
    } = box.view.props;
    const isAdjusted = mode !== 'never' && !horizontal;
    return (contentInset?.[side] ?? 0) + (isAdjusted ? this.getInsets(box)[side] : 0);
  }

  /** How far the system's bars reach into a view. */
  private getInsets({ page, frame }: Box): Insets {
    const { width, height, insets } = this.window;
    const bottom = Math.min(page.y + frame.height, height);
    const right = Math.min(page.x + frame.width, width);
    return {
      top: Math.max(0, insets.top - page.y),
      left: Math.max(0, insets.left - page.x),
      bottom: Math.max(0, bottom - (height - insets.bottom)),
      right: Math.max(0, right - (width - insets.right)),
    };
  }
}

/** Whether a view holds the content of a scroll view. */
const isContent = ({ view, parent }: Box) =>
  parent?.view.type === 'RCTScrollView' && view.type === 'View';
