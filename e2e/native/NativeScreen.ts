import { screen } from '@testing-library/react-native/pure';
import { DeviceEventEmitter, Dimensions, Image, processColor, ScrollView } from 'react-native';
import type { Device } from './layout/devices';
import { type HostNode, type HostView, isView, type Point } from './layout/hostTree';
import type { LayoutProblem } from './layout/LayoutCheck';
import type { Box } from './layout/PhoneLayout';
import { runReactions, updateScrollOffsets } from './mockReanimated';
import { nodeRealm } from './nodeRealm';
import { getWindow, phone } from './phone';

interface Fiber {
  type: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
  return: Fiber | null;
  memoizedProps: Record<string, unknown> | null;
  stateNode: unknown;
}

/** React's root for the test renderer. */
interface Root {
  current: Fiber;
  containerInfo: { children: HostNode[] };
}

/** The native view that a ref to a mocked component stands for. */
function findView(instance: unknown): HostView | undefined {
  if (Object(instance).tag === 'INSTANCE') return instance as HostView;
  let fiber: Fiber | null = Object(instance)._reactInternals ?? null;
  while (fiber && typeof fiber.type !== 'string') fiber = fiber.child;
  return fiber?.stateNode as HostView | undefined;
}

function send({ props }: HostView, name: string, ...args: unknown[]): void {
  const listener = props[name];
  if (typeof listener === 'function') listener(...args);
}

const sendNative = (view: HostView, name: string, nativeEvent: object) =>
  send(view, name, { nativeEvent, persist() {} });

const clamp = (value: number, min: number, max: number) =>
  Math.min(Math.max(value, min), Math.max(max, min));

/** Points that the keyboard covers, without the system's bar below it. */
function getKeyboardHeight(device: Device, width: number, height: number): number {
  const { display, platform, isTablet } = device;
  const isIos = platform === 'ios';
  // In split screen it mostly covers the other app, which is below.
  if (display) return Math.max(280 - (display.height - height), 0);
  if (isTablet) return isIos ? 398 : 300;
  if (width > height) return isIos ? 209 : 200;
  return isIos ? (height < 700 ? 260 : 336) : 280;
}

/** Lays out the mounted app and sends it the events that native views would send. */
export class NativeScreen {
  private readonly layout = new nodeRealm.PhoneLayout(
    phone.device,
    source => nodeRealm.images.get(source),
    color => processColor(color) != null,
  );
  private laidOutCount = -1;
  private isStable = false;
  private focused: HostView | undefined;
  /** The last values that each view was sent. */
  private readonly sent = new WeakMap<HostView, Map<string, string>>();

  constructor() {
    phone.isLandscape = phone.device.isHeldSideways;
    phone.isStatusBarHidden = false;
    phone.isNavigationBarHidden = false;
    this.updateWindow();
    this.mockMeasuring();
    const getSize = async (uri: string, onSize?: (width: number, height: number) => void) => {
      const image = await nodeRealm.images.load(uri);
      if (image) onSize?.(image.width, image.height);
      return image;
    };
    jest.spyOn(Image, 'getSize').mockImplementation(getSize as typeof Image.getSize);
  }

  get window() {
    return this.layout.window;
  }

  private get root(): Root {
    let fiber = (screen.UNSAFE_root as unknown as { _fiber: Fiber })._fiber;
    while (fiber.return) fiber = fiber.return;
    return fiber.stateNode as Root;
  }

  private get views(): HostNode[] {
    return this.root.containerInfo.children;
  }

  /** Lays the app out if anything has changed, and once more, because insets depend on places. */
  private update(): void {
    const isSame = this.laidOutCount === phone.changeCount;
    if (isSame && this.isStable) return;
    this.isStable = isSame;
    this.laidOutCount = phone.changeCount;
    this.layout.update(this.views);
  }

  listVisibleViews() {
    this.update();
    return nodeRealm.listVisibleViews(this.layout, this.views);
  }

  check(): LayoutProblem[] {
    this.update();
    return [
      ...nodeRealm.checkLayout(this.layout, this.views),
      ...nodeRealm.checkAccessibility(this.layout, this.views),
    ];
  }

  checkKeyboard(field: HostView): LayoutProblem[] {
    this.update();
    return nodeRealm.checkKeyboard(this.layout, this.views, field);
  }

  save(name: string): void {
    if (!nodeRealm.save) return;
    this.update();
    nodeRealm.save(`${name}.png`, nodeRealm.drawScreen(this.layout, this.views));
    const problems = nodeRealm.checkLayout(this.layout, this.views);
    const lines = problems.map(({ check, description }) => `${check}: ${description}`);
    const tree = nodeRealm.describeLayout(this.layout, this.views);
    nodeRealm.save(`${name}.txt`, [...lines, '', tree].join('\n'));
  }

  close(): void {
    this.layout.free();
  }

  /** The names of the mounted screens. */
  getScreens(): Set<string> {
    const names = new Set<string>();
    const visit = (first: Fiber | null) => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const { componentId, componentName, testID } = Object(fiber.memoizedProps);
        if (componentId && componentName) names.add(componentName);
        // The player screen is mounted by its host, not by a navigation command.
        if (testID === 'haldenPlayerView') names.add('video');
        visit(fiber.child);
      }
    };
    visit(this.root.current);
    return names;
  }

  /** Lays the app out and sends the events. Returns whether there was any, or a new view. */
  tick(): boolean {
    this.updateWindow();
    runReactions();
    this.update();
    if (phone.device.platform === 'android') this.revealFocused();
    const boxes = [...this.layout.boxes.values()];
    const hasNewViews = boxes.some(({ view }) => !this.sent.has(view));
    const events = boxes.flatMap(box => this.getEvents(box));
    for (const sendEvent of events) sendEvent();
    return hasNewViews || events.length > 0;
  }

  /** Follows the phone's orientation and system bars. */
  private updateWindow(): void {
    const current = getWindow();
    if (JSON.stringify(current) !== JSON.stringify(this.layout.window)) phone.changeCount += 1;
    this.layout.window = current;
    const { width, height } = current;
    const known = Dimensions.get('window');
    if (known.width === width && known.height === height) return;
    const { display, scale, fontScale } = phone.device;
    const window = { width, height, scale, fontScale };
    Dimensions.set({ window, screen: { ...window, ...display } });
  }

  private getEvents(box: Box): (() => void)[] {
    const { view, frame, page, scroll, insets, text } = box;
    const events: (() => void)[] = [];
    this.hasChanged(view, 'isMounted', true);
    const add = (name: string, value: unknown, sendEvent: () => void) => {
      if (view.props[name] && this.hasChanged(view, name, value)) events.push(sendEvent);
    };
    const addNative = (name: string, event: object) =>
      add(name, event, () => sendNative(view, name, event));
    addNative('onAppear', {});
    addNative('onLayout', { layout: frame });
    if (insets) addNative('onInsetsChange', { insets, frame: { ...frame, ...page } });
    if (scroll) {
      const { width, height } = scroll.contentSize;
      add('onContentSizeChange', [width, height], () =>
        send(view, 'onContentSizeChange', width, height),
      );
      // iOS shifts the content down by its inset, and reports that like a scroll.
      if (
        scroll.topInset &&
        !scroll.hasScrolled &&
        this.hasChanged(view, 'inset', scroll.topInset)
      ) {
        events.push(() => this.sendScroll(box));
      }
    }
    if (text && view.props['onTextLayout']) {
      const lines = text.layOut(frame.width + 0.34).lines.map(({ ascent, words, ...line }) => ({
        ...line,
        x: 0,
        ascender: ascent,
      }));
      addNative('onTextLayout', { lines });
    }
    return events;
  }

  private hasChanged(view: HostView, name: string, value: unknown): boolean {
    const sent = this.sent.get(view) ?? new Map<string, string>();
    this.sent.set(view, sent);
    const text = JSON.stringify(value);
    if (sent.get(name) === text) return false;
    sent.set(name, text);
    return true;
  }

  /** Loads the images on the screen. Returns whether a view was waiting for one. */
  async loadImages(): Promise<boolean> {
    const views = [...this.layout.boxes.keys()].filter(({ type }) => /^(Expo)?Image$/.test(type));
    const changed = views.filter(
      view => view.props.source && this.hasChanged(view, 'source', view.props.source),
    );
    await Promise.all(
      changed.map(async view => {
        const { source, placeholder } = view.props;
        if (placeholder) await nodeRealm.images.load(placeholder as string);
        const image = await nodeRealm.images.load(source);
        const size = image && { width: image.width, height: image.height };
        if (!size)
          send(view, 'onError', { nativeEvent: { error: 'Not found' }, error: 'Not found' });
        else send(view, 'onLoad', { source: size, nativeEvent: { source: size } });
        send(view, 'onLoadEnd');
      }),
    );
    phone.changeCount += changed.length;
    return changed.length > 0;
  }

  scroll(view: HostView | undefined, { x, y }: Partial<Point>): void {
    const box = view && this.layout.boxes.get(view);
    if (!box?.scroll) return;
    const { frame, scroll } = box;
    const { contentSize, offset, topInset } = scroll;
    const bottom = contentSize.height + this.getBottomInset(box);
    scroll.hasScrolled = true;
    phone.changeCount += 1;
    scroll.offset = {
      x: clamp(x ?? offset.x, 0, contentSize.width - frame.width),
      y: clamp(y ?? offset.y, -topInset, bottom - frame.height),
    };
    if (offset.x === scroll.offset.x && offset.y === scroll.offset.y) return;
    setTimeout(() => this.sendScroll(box));
  }

  private sendScroll(box: Box): void {
    const { view, frame, scroll } = box;
    if (!scroll) return;
    const { contentSize, offset, topInset } = scroll;
    const event = {
      contentOffset: offset,
      contentSize,
      contentInset: { top: topInset, left: 0, right: 0, bottom: this.getBottomInset(box) },
      layoutMeasurement: { width: frame.width, height: frame.height },
      zoomScale: 1,
    };
    if (scroll.hasScrolled) sendNative(view, 'onScrollBeginDrag', event);
    updateScrollOffsets(ref => findView(ref) === view, offset);
    sendNative(view, 'onScroll', event);
    if (!scroll.hasScrolled) return;
    sendNative(view, 'onScrollEndDrag', event);
    sendNative(view, 'onMomentumScrollEnd', event);
  }

  private getBottomInset(box: Box): number {
    if (phone.device.platform === 'android') return 0;
    return Math.max(this.layout.getContentInset(box, 'bottom'), box.scroll?.keyboardInset ?? 0);
  }

  /** Focuses a text field, which opens the keyboard. */
  openKeyboard(field: HostView): void {
    this.focused = field;
    for (const name of ['onTouchStart', 'onPressIn', 'onFocus'])
      sendNative(field, name, { target: 1 });
    const { width, height, insets } = this.window;
    const keyboardHeight = getKeyboardHeight(phone.device, width, height);
    const isIos = phone.device.platform === 'ios';
    this.moveKeyboard('Show', isIos ? keyboardHeight : keyboardHeight + insets.bottom);
    if (!isIos) return;
    const top = height - this.layout.keyboardHeight;
    for (const { view, box, rectangle } of this.listVisibleViews()) {
      if (!box.scroll || !view.props['automaticallyAdjustKeyboardInsets']) continue;
      box.scroll.keyboardInset = Math.max(rectangle.bottom - top, 0);
      const target = this.layout.boxes.get(field);
      const hidden = target ? target.page.y + target.frame.height - top : 0;
      if (hidden > 0) this.scroll(view, { y: box.scroll.offset.y + hidden });
    }
  }

  /** Android's scroll views keep the focused field in sight when they shrink. */
  private revealFocused(): void {
    const field = this.focused && this.layout.boxes.get(this.focused);
    let list = field?.parent;
    while (list && (!list.scroll || list.view.props.horizontal)) list = list.parent;
    if (!field || !list?.scroll) return;
    const bottom = list.page.y + list.frame.height;
    const hidden = field.page.y + field.frame.height - bottom;
    if (hidden > 0) this.scroll(list.view, { y: list.scroll.offset.y + hidden });
  }

  closeKeyboard(): void {
    this.focused = undefined;
    this.moveKeyboard('Hide', 0);
    for (const { scroll } of this.layout.boxes.values()) if (scroll) scroll.keyboardInset = 0;
  }

  private moveKeyboard(change: 'Show' | 'Hide', keyboardHeight: number): void {
    this.layout.keyboardHeight = keyboardHeight;
    const { width, height, insets } = this.window;
    const isIos = phone.device.platform === 'ios';
    const endCoordinates = {
      screenX: 0,
      screenY: height - keyboardHeight,
      width,
      height: isIos ? keyboardHeight : Math.max(keyboardHeight - insets.bottom, 0),
    };
    const event = {
      endCoordinates,
      startCoordinates: endCoordinates,
      duration: 250,
      easing: 'keyboard',
    };
    const names = isIos ? [`keyboardWill${change}`, 'keyboardWillChangeFrame'] : [];
    for (const name of [...names, `keyboardDid${change}`]) DeviceEventEmitter.emit(name, event);
  }

  /** Lets refs measure their views and scroll. */
  private mockMeasuring(): void {
    const getBox = (instance: unknown): Box | undefined => {
      this.update();
      const view = findView(instance);
      return view && this.layout.boxes.get(view);
    };
    type Callback = (...values: number[]) => void;
    const methods = {
      measure(this: unknown, callback: Callback) {
        const box = getBox(this);
        if (!box) return;
        const { frame, page } = box;
        callback(frame.x, frame.y, frame.width, frame.height, page.x, page.y);
      },
      measureInWindow(this: unknown, callback: Callback) {
        const box = getBox(this);
        if (box) callback(box.page.x, box.page.y, box.frame.width, box.frame.height);
      },
      measureLayout(this: unknown, ancestor: unknown, callback: Callback, fail?: () => void) {
        const [box, other] = [getBox(this), getBox(ancestor)];
        if (!box || !other) return fail?.();
        const { frame, page } = box;
        callback(page.x - other.page.x, page.y - other.page.y, frame.width, frame.height);
      },
    };
    const native = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default;
    for (const [name, method] of Object.entries(methods)) native[name].mockImplementation(method);
    const scroll = (instance: unknown, target: Partial<Point>) =>
      this.scroll(findView(instance), target);
    Object.assign(ScrollView.prototype, {
      scrollTo(target: Partial<Point> | number, y?: number) {
        scroll(this, typeof target === 'object' ? target : { x: target, y });
      },
      scrollToEnd() {
        scroll(this, { x: Number.POSITIVE_INFINITY, y: Number.POSITIVE_INFINITY });
      },
      getNativeScrollRef() {
        return this;
      },
      getScrollableNode() {
        return this;
      },
      getInnerViewRef() {
        return findView(this)?.children.filter(isView).at(-1);
      },
    });
  }
}
