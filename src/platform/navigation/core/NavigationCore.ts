import { Emitter } from '#/lib/Emitter';
import type { Subscription } from '#/lib/Subscription';
import type {
  ButtonPressedEvent,
  CommandName,
  ComponentEvent,
  ComponentLayout,
  ComponentListener,
  HostProps,
  NavigationConstants,
  NavigationHost,
  RootLayout,
  ScreenComponent,
  ScreenFailure,
  ScreenOptions,
  ScreenProps,
  StackLayout,
  TabSelectedEvent,
} from '../types';
import { Appearances } from './Appearances';
import type { ScreenInstance } from './ScreenInstance';
import { ScreenRegistry } from './ScreenRegistry';
import type { Stack } from './Stack';
import { Tree } from './Tree';

/** This overlay stays on top even if others are shown after it. */
const TOPMOST_OVERLAY_ID = 'SPLASH_OVERLAY_COMPONENT_ID';

/** All of the host's logic except rendering; it also works without views. */
export class NavigationCore implements NavigationHost {
  readonly registry = new ScreenRegistry();
  readonly tree = new Tree((name, props) => this.readStaticOptions(name, props));

  private readonly constants: NavigationConstants;
  private readonly appearances = new Appearances();
  private readonly launched = new Emitter();
  private readonly activityRestarted = new Emitter();
  private readonly buttonPressed = new Emitter<ButtonPressedEvent>();
  private readonly tabSelected = new Emitter<TabSelectedEvent>();
  private readonly commandStarted = new Emitter<CommandName>();
  private readonly commandCompleted = new Emitter<CommandName>();
  private readonly screenFailed = new Emitter<ScreenFailure>();
  private isLaunched = false;

  constructor(constants: NavigationConstants) {
    this.constants = constants;
  }

  registerScreen(name: string, factory: () => ScreenComponent, bare: () => ScreenComponent): void {
    this.registry.register(name, factory, bare);
  }

  registerErrorView(component: ScreenComponent): void {
    this.registry.ErrorView = component;
  }

  setRoot(layout: RootLayout): Promise<void> {
    return this.run('setRoot', () => {
      if ('component' in layout) this.registry.check([layout.component]);
      if ('stack' in layout) this.registry.check(layout.stack.children);
      return this.tree.setRoot(layout);
    });
  }

  setDefaultOptions(options: ScreenOptions): Promise<void> {
    return this.run('setDefaultOptions', () => this.tree.setDefaults(options));
  }

  push(componentId: string, layout: ComponentLayout): Promise<void> {
    return this.run('push', () => {
      this.registry.check([layout]);
      // An overlay has no stack of its own: screens it pushes open beneath it.
      const isOverlay = this.tree.overlays.get().some(({ id }) => id === componentId);
      const stack = this.getOpenStack((isOverlay && this.tree.frontStack?.id) || componentId);
      const screen = this.tree.createComponent(layout, stack);
      const { animations } = screen.options.get();
      return stack.go([...stack.screens, screen], 'push', animations?.push);
    });
  }

  pop(componentId: string, options?: ScreenOptions): Promise<void> {
    return this.run('pop', () => {
      const stack = this.getStack(componentId);
      if (stack.screens.length < 2) throw new Error('Below the first screen lies nothing');
      return this.goBackTo(stack, stack.screens.length - 2, options);
    });
  }

  popTo(componentId: string): Promise<void> {
    return this.run('popTo', () => {
      const stack = this.getStack(componentId);
      const index = stack.screens.findIndex(({ id }) => id === componentId);
      if (index < 0) throw new Error(`"${componentId}" is no screen of a stack`);
      return this.goBackTo(stack, index);
    });
  }

  popToRoot(componentId: string): Promise<void> {
    return this.run('popToRoot', () => this.goBackTo(this.getStack(componentId), 0));
  }

  setStackRoot(componentId: string, layouts: ComponentLayout[]): Promise<void> {
    return this.run('setStackRoot', () => {
      this.registry.check(layouts);
      const stack = this.getOpenStack(componentId);
      for (const screen of stack.screens) this.tree.forget(screen);
      const screens = layouts.map(layout => this.tree.createComponent(layout, stack));
      const animations = screens.at(-1)?.options.get().animations;
      return stack.go(screens, 'replace', animations?.setStackRoot);
    });
  }

  showModal(layout: StackLayout): Promise<void> {
    return this.run('showModal', () => {
      this.registry.check(layout.children);
      const entering = this.tree.createModal(layout);
      const modals = [...this.tree.modals.get().modals, entering];
      return this.tree.modals.pass({ modals, entering }, { modals });
    });
  }

  dismissModal(componentId: string): Promise<void> {
    return this.run('dismissModal', () => {
      const shown = this.tree.modals.get().modals;
      const leaving = this.tree.getStack(componentId);
      if (!leaving || !shown.includes(leaving)) throw new Error(`"${componentId}" is in no modal`);
      this.tree.forgetStack(leaving);
      const modals = shown.filter(modal => modal !== leaving);
      return this.tree.modals.pass({ modals, leaving }, { modals });
    });
  }

  showOverlay(layout: ComponentLayout): Promise<void> {
    return this.run('showOverlay', () => {
      this.registry.check([layout]);
      const others = this.tree.overlays.get().filter(({ id }) => id !== layout.id);
      const overlay = this.tree.createComponent(layout);
      const splash = others.filter(({ id }) => id === TOPMOST_OVERLAY_ID);
      const below = others.filter(({ id }) => id !== TOPMOST_OVERLAY_ID);
      return this.tree.overlays.show([...below, overlay, ...splash]);
    });
  }

  dismissOverlay(componentId: string): Promise<void> {
    return this.run('dismissOverlay', () => {
      const overlays = this.tree.overlays.get();
      const overlay = overlays.find(({ id }) => id === componentId);
      if (!overlay) throw new Error(`No overlay has the id "${componentId}"`);
      this.tree.forget(overlay);
      return this.tree.overlays.show(overlays.filter(other => other !== overlay));
    });
  }

  async dismissAllOverlays(keptNames: string[]): Promise<void> {
    const leaving = this.tree.overlays.get().filter(({ name }) => !keptNames.includes(name));
    // An overlay may dismiss itself meanwhile.
    await Promise.allSettled(leaving.map(({ id }) => this.dismissOverlay(id)));
  }

  mergeOptions(componentId: string, options: ScreenOptions): Promise<void> {
    return this.run('mergeOptions', async () => {
      if (this.tree.isContainer(componentId)) this.tree.mergeContainerOptions(options);
      else this.tree.find(componentId)?.mergeOptions(options);
      await this.applyCommandOptions(componentId, options);
    });
  }

  updateProps(componentId: string, props: ScreenProps): Promise<void> {
    return this.run('updateProps', () => this.tree.find(componentId)?.mergeProps(props));
  }

  getConstants(): Promise<NavigationConstants> {
    return Promise.resolve(this.constants);
  }

  onAppLaunched(listener: () => void): Subscription {
    if (!this.isLaunched) return this.launched.on(listener);
    const timer = setTimeout(listener, 0);
    return { remove: () => clearTimeout(timer) };
  }

  readonly onActivityRestarted: NavigationHost['onActivityRestarted'] = listener =>
    this.activityRestarted.on(listener);
  readonly onComponentWillAppear: NavigationHost['onComponentWillAppear'] = listener =>
    this.appearances.willAppear.on(listener);
  readonly onComponentDidAppear: NavigationHost['onComponentDidAppear'] = listener =>
    this.appearances.didAppear.on(listener);
  readonly onComponentDidDisappear: NavigationHost['onComponentDidDisappear'] = listener =>
    this.appearances.didDisappear.on(listener);
  readonly onButtonPressed: NavigationHost['onButtonPressed'] = listener =>
    this.buttonPressed.on(listener);
  readonly onTabSelected: NavigationHost['onTabSelected'] = listener =>
    this.tabSelected.on(listener);
  readonly onCommandStarted: NavigationHost['onCommandStarted'] = listener =>
    this.commandStarted.on(listener);
  readonly onCommandCompleted: NavigationHost['onCommandCompleted'] = listener =>
    this.commandCompleted.on(listener);
  readonly onScreenFailure: NavigationHost['onScreenFailure'] = listener =>
    this.screenFailed.on(listener);

  bindComponent(componentId: string, listener: ComponentListener): Subscription {
    const ifOwn =
      <Event extends { componentId: string }>(handler?: (event: Event) => void) =>
      (event: Event) => {
        if (event.componentId === componentId) handler?.(event);
      };
    const subscriptions = [
      this.appearances.didAppear.on(ifOwn(event => listener.componentDidAppear?.(event))),
      this.appearances.replayed.on(ifOwn(event => listener.componentDidAppear?.(event))),
      this.appearances.didDisappear.on(ifOwn(event => listener.componentDidDisappear?.(event))),
      this.buttonPressed.on(ifOwn(event => listener.navigationButtonPressed?.(event))),
    ];
    return {
      remove: () => {
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  }

  replayDidAppear(componentId: string): void {
    this.appearances.replay(componentId);
  }

  isOverlay(componentId: string): boolean {
    return this.tree.overlays.get().some(({ id }) => id === componentId);
  }

  /**
   * Called by the views once they can render a root. While a download keeps an Android app running,
   * its activity can end and start again, and all screens are mounted again.
   */
  launch(): void {
    if (this.isLaunched) {
      this.appearances.replay();
      this.activityRestarted.emit();
      return;
    }
    this.isLaunched = true;
    this.launched.emit();
  }

  pressButton(screen: ScreenInstance, buttonId: string): void {
    this.buttonPressed.emit({ buttonId, componentId: screen.id });
  }

  /** The host's back button; a screen can opt to handle the press itself. */
  pressBackButton(screen: ScreenInstance): void {
    if (screen.options.get().topBar?.backButton?.popStackOnPress === false) {
      this.pressButton(screen, this.constants.backButtonId);
    } else this.runDetached(this.pop(screen.id));
  }

  pressTab(index: number): void {
    this.runDetached(this.change(() => this.selectTab(index)));
  }

  moveSideMenu(isOpen: boolean): void {
    this.runDetached(this.change(() => this.setSideMenu(isOpen)));
  }

  /** The default back press handler; returns false if there is nothing to go back to. */
  goBack(): boolean {
    const { root, modals, frontStack } = this.tree;
    const modal = modals.get().modals.at(-1);
    if (root.get()?.drawer?.isOpen) this.moveSideMenu(false);
    else if (frontStack && frontStack.screens.length > 1) this.runDetached(this.pop(frontStack.id));
    else if (modal) this.runDetached(this.dismissModal(modal.id));
    else return false;
    return true;
  }

  /** The user's swipe gesture has already removed the screen. */
  reportSwipedBack(stack: Stack, screen: ScreenInstance): void {
    const index = stack.screens.indexOf(screen);
    if (index < 1) return;
    for (const gone of stack.screens.slice(index)) this.tree.forget(gone);
    this.runDetached(this.change(() => stack.set({ screens: stack.screens.slice(0, index) })));
  }

  reportFailure(component: HostProps, error: unknown): void {
    this.screenFailed.emit({ ...component, error });
    // An overlay that renders nothing would still block touches to the screens below.
    const isOverlay = this.tree.overlays.get().some(({ id }) => id === component.componentId);
    if (isOverlay) this.runDetached(this.dismissOverlay(component.componentId));
  }

  /** Top bar components appear and disappear with their bar; returns the cleanup function. */
  reportBarComponent(component: ComponentEvent): () => void {
    this.appearances.willAppear.emit(component);
    this.appearances.didAppear.emit(component);
    return () => this.appearances.didDisappear.emit(component);
  }

  private readStaticOptions(...[name, args]: Parameters<ScreenRegistry['getStaticOptions']>) {
    try {
      return this.registry.getStaticOptions(name, args);
    } catch (error) {
      const { componentId, componentName } = args;
      this.screenFailed.emit({ componentId, componentName, error });
      return {};
    }
  }

  private async run(command: CommandName, act: () => Promise<void> | void): Promise<void> {
    // Screens may issue commands during render, when other components must not be updated.
    await undefined;
    this.commandStarted.emit(command);
    await this.change(act);
    this.commandCompleted.emit(command);
  }

  private async change(act: () => Promise<void> | void): Promise<void> {
    const settled = act();
    this.tree.refresh();
    this.appearances.expect(this.tree.getShown().keys());
    await settled;
    this.appearances.announce(this.tree.getShown());
  }

  /** A user-initiated navigation can be superseded by another, so its rejection is ignored. */
  private runDetached(step: Promise<void>): void {
    step.catch(() => undefined);
  }

  private getStack(componentId: string): Stack {
    const stack = this.tree.getStack(componentId);
    if (!stack) throw new Error(`No stack holds "${componentId}"`);
    return stack;
  }

  private getOpenStack(componentId: string): Stack {
    const stack = this.getStack(componentId);
    if (stack.isFixed) throw new Error(`"${componentId}" is not in a stack`);
    return stack;
  }

  private goBackTo(stack: Stack, index: number, options?: ScreenOptions): Promise<void> {
    const animations = options?.animations ?? stack.top?.options.get().animations;
    for (const screen of stack.screens.slice(index + 1)) this.tree.forget(screen);
    return stack.go(stack.screens.slice(0, index + 1), 'pop', animations?.pop);
  }

  /** Some options are commands: they take effect every time they are merged. */
  private async applyCommandOptions(componentId: string, options: ScreenOptions): Promise<void> {
    const root = this.tree.root.get();
    const isOfTabs =
      this.tree.isContainer(componentId) || this.tree.getStack(componentId)?.isInTabs === true;
    if (!root || !isOfTabs) return;
    const isMenuVisible = root.drawer && options.sideMenu?.[root.drawer.side]?.visible;
    const tab = options.bottomTabs?.currentTabIndex;
    await Promise.all([
      isMenuVisible !== undefined && this.setSideMenu(isMenuVisible),
      tab !== undefined && this.selectTab(tab),
    ]);
  }

  private async setSideMenu(isOpen: boolean): Promise<void> {
    const drawer = this.tree.root.get()?.drawer;
    if (drawer && drawer.isOpen !== isOpen) await drawer.show({ isOpen });
  }

  private async selectTab(index: number): Promise<void> {
    const tabs = this.tree.root.get()?.tabs;
    if (!tabs?.stacks[index]) return;
    const { selected } = tabs.get();
    const settled = index === selected ? undefined : this.tree.selectTab(tabs, index);
    this.tabSelected.emit({ selectedTabIndex: index, unselectedTabIndex: selected });
    await settled;
  }
}
