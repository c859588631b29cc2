import { Observable } from '#/lib/Observable';
import type {
  BottomTabsLayout,
  ComponentLayout,
  HostProps,
  RootLayout,
  ScreenOptions,
  ScreenProps,
  SideMenuLayout,
  StackLayout,
} from '../types';
import { Drawer } from './Drawer';
import { mergeOptions } from './mergeOptions';
import { Scene } from './Scene';
import { createKey, ScreenInstance } from './ScreenInstance';
import { Stack } from './Stack';
import { Tabs } from './Tabs';

/** Either one stack or tabs, which may have a side menu. */
export interface Root {
  key: string;
  stack?: Stack;
  tabs?: Tabs;
  drawer?: Drawer;
}

export interface ModalsState {
  modals: readonly Stack[];
  /** Until its animation ends, the content behind it stays visible. */
  entering?: Stack;
  /** Rendered until its exit animation ends. */
  leaving?: Stack;
}

type ReadStaticOptions = (name: string, props: ScreenProps & HostProps) => ScreenOptions;

/** Everything the host shows, back to front, with lookup by id. */
export class Tree {
  readonly root = new Scene<Root | undefined>(undefined);
  readonly modals = new Scene<ModalsState>({ modals: [] });
  readonly overlays = new Scene<readonly ScreenInstance[]>([]);
  /** The options of the root's visible screen; the tab bar and the side menu subscribe to them. */
  readonly centre = new Observable<ScreenOptions>({});
  /** The front screen's options, with the overlays' system bar options merged on top. */
  readonly front = new Observable<ScreenOptions>({});

  private readonly readStaticOptions: ReadStaticOptions;
  private readonly components = new Map<string, ScreenInstance>();
  private readonly stacks = new Map<string, Stack>();
  private defaults: ScreenOptions = {};
  /** Options merged into the root's containers rather than into a screen. */
  private containerOptions: ScreenOptions = {};

  constructor(readStaticOptions: ReadStaticOptions) {
    this.readStaticOptions = readStaticOptions;
  }

  get componentCount(): number {
    return this.components.size;
  }

  get rootStack(): Stack | undefined {
    const root = this.root.get();
    return root?.tabs?.stack ?? root?.stack;
  }

  /** The frontmost stack. */
  get frontStack(): Stack | undefined {
    return this.modals.get().modals.at(-1) ?? this.rootStack;
  }

  find(id: string): ScreenInstance | undefined {
    return this.components.get(id);
  }

  getStack(id: string): Stack | undefined {
    return this.stacks.get(id) ?? this.components.get(id)?.stack;
  }

  /** The tabs and the side menu aren't screens, but accept options. */
  isContainer(id: string): boolean {
    const root = this.root.get();
    return root !== undefined && (id === root.tabs?.id || id === root.drawer?.menu.id);
  }

  /**
   * Components that are visible or transitioning in, mapped to whether their transition has ended.
   */
  getShown(): Map<ScreenInstance, boolean> {
    const shown = new Map<ScreenInstance, boolean>();
    const root = this.root.get();
    const stack = this.frontStack;
    if (root?.drawer?.isOpen) shown.set(root.drawer.menu, !root.drawer.isMoving);
    if (stack?.top) {
      const scenes = [stack, this.modals, this.root, root?.tabs];
      shown.set(stack.top, !scenes.some(scene => scene?.isMoving));
    }
    for (const overlay of this.overlays.get()) shown.set(overlay, !this.overlays.isMoving);
    return shown;
  }

  setDefaults(defaults: ScreenOptions): void {
    this.defaults = defaults;
    for (const component of this.components.values()) component.applyDefaults(defaults);
  }

  mergeContainerOptions(options: ScreenOptions): void {
    this.containerOptions = mergeOptions(this.containerOptions, options);
  }

  addComponent(layout: ComponentLayout, stack?: Stack): ScreenInstance {
    const component = new ScreenInstance(layout, this.defaults, stack);
    this.components.set(component.id, component);
    return component;
  }

  /** For a component that is shown immediately; those in unselected tabs are only added. */
  createComponent(layout: ComponentLayout, stack?: Stack): ScreenInstance {
    const component = this.addComponent(layout, stack);
    component.create(this.readStaticOptions, this.defaults);
    return component;
  }

  createModal(layout: StackLayout): Stack {
    const modal = this.addStack(new Stack(layout));
    modal.set({ screens: layout.children.map(child => this.createComponent(child, modal)) });
    return modal;
  }

  setRoot(layout: RootLayout): Promise<void> {
    const { modals } = this.modals.get();
    const old = this.root.get();
    for (const stack of [...modals, ...(old?.tabs?.stacks ?? [])]) this.forgetStack(stack);
    if (old?.stack) this.forgetStack(old.stack);
    if (old?.drawer) this.forget(old.drawer.menu);
    this.containerOptions = {};
    const root = { key: createKey(), ...this.buildRoot(layout) };
    this.modals.set({ modals: [] });
    return this.root.show(root);
  }

  selectTab(tabs: Tabs, index: number): Promise<void> {
    const stack = tabs.stacks[index];
    if (!stack) return Promise.resolve();
    for (const screen of stack.screens) screen.create(this.readStaticOptions, this.defaults);
    return tabs.select(index, stack);
  }

  forget(component: ScreenInstance): void {
    // A newer component may have reused the id.
    if (this.components.get(component.id) === component) this.components.delete(component.id);
  }

  forgetStack(stack: Stack): void {
    for (const screen of stack.screens) this.forget(screen);
    if (this.stacks.get(stack.id) === stack) this.stacks.delete(stack.id);
  }

  /** Recomputes the options derived from the visible screens. */
  refresh(): void {
    const centre = this.rootStack?.top?.options.get() ?? this.defaults;
    this.centre.set(mergeOptions(centre, this.containerOptions));
    let front = this.frontStack?.top?.options.get() ?? this.defaults;
    for (const { own } of this.overlays.get()) {
      const { statusBar, navigationBar, layout } = own;
      const { homeIndicatorAutoHidden } = layout ?? {};
      front = mergeOptions(front, {
        statusBar,
        navigationBar,
        layout: { homeIndicatorAutoHidden },
      });
    }
    this.front.set(front);
  }

  private addStack(stack: Stack): Stack {
    this.stacks.set(stack.id, stack);
    return stack;
  }

  private buildRoot(layout: RootLayout): Omit<Root, 'key'> {
    if ('sideMenu' in layout) return this.buildSideMenu(layout.sideMenu);
    const isFixed = 'component' in layout;
    const stack = this.addStack(new Stack(isFixed ? { isFixed } : layout.stack));
    const screens = isFixed ? [layout.component] : layout.stack.children;
    stack.set({ screens: screens.map(screen => this.createComponent(screen, stack)) });
    return { stack };
  }

  private buildSideMenu({ left, right, center, options }: SideMenuLayout): Omit<Root, 'key'> {
    const tabs = this.buildTabs(center, mergeOptions(options ?? {}, center.options));
    const menu = left ?? right;
    if (!menu) return { tabs };
    return { tabs, drawer: new Drawer(left ? 'left' : 'right', this.createComponent(menu)) };
  }

  private buildTabs({ id, children }: BottomTabsLayout, options: ScreenOptions): Tabs {
    const stacks = children.map(child => {
      const settings = { id: child.id, options: mergeOptions(options, child.options) };
      const stack = this.addStack(new Stack({ ...settings, isInTabs: true }));
      stack.set({ screens: child.children.map(screen => this.addComponent(screen, stack)) });
      return stack;
    });
    const tabs = new Tabs(id, stacks);
    const first = options.bottomTabs?.currentTabIndex ?? 0;
    this.selectTab(tabs, first < stacks.length ? first : 0);
    return tabs;
  }
}
