import type { ComponentType } from 'react';
import type { Subscription } from '#/lib/Subscription';

export type ScreenProps = Record<string, unknown>;

/** Props that the host injects into every component it renders. */
export interface HostProps {
  componentId: string;
  componentName: string;
}

export interface ImageButton {
  id: string;
  icon?: unknown;
  text?: string;
  color?: string;
  accessibilityLabel?: string;
  testID?: string;
  disabled?: boolean;
}

export interface ComponentButton {
  id: string;
  component: { name: string; accessible?: boolean; passProps?: ScreenProps };
  testID?: string;
}

export type TopBarButton = ImageButton | ComponentButton;

export interface BackButtonOptions {
  id?: string;
  color?: string;
  icon?: unknown;
  accessibilityLabel?: string;
  testID?: string;
  showTitle?: boolean;
  enableMenu?: boolean;
  visible?: boolean;
  /** When false, a press is only emitted and the screen must close itself. */
  popStackOnPress?: boolean;
}

export interface TopBarOptions {
  visible?: boolean;
  animate?: boolean;
  drawBehind?: boolean;
  height?: number;
  elevation?: number;
  noBorder?: boolean;
  scrollEdgeAppearance?: { active?: boolean; noBorder?: boolean };
  testID?: string;
  background?: { color?: string; translucent?: boolean; blur?: boolean };
  title?: {
    text?: string;
    component?: { name: string; alignment?: 'center' | 'fill'; passProps?: ScreenProps };
    fontSize?: number;
    color?: string;
    fontFamily?: string;
  };
  subtitle?: { text?: string; color?: string; fontFamily?: string; fontSize?: number };
  leftButtons?: TopBarButton[];
  rightButtons?: TopBarButton[];
  backButton?: BackButtonOptions;
}

export interface TabIcon {
  uri: string;
  /** The icon is rendered at its pixel size divided by this. */
  scale?: number;
}

export interface BottomTabOptions {
  text?: string;
  fontSize?: number;
  selectedFontSize?: number;
  fontFamily?: string;
  textColor?: string;
  selectedTextColor?: string;
  iconColor?: string;
  selectedIconColor?: string;
  icon?: TabIcon;
  selectedIcon?: TabIcon;
  testID?: string;
}

export interface SideMenuSideOptions {
  enabled?: boolean;
  /** A command, not persistent state: merging the same value again triggers it again. */
  visible?: boolean;
  width?: number;
  /** Names the area beside the open menu, which closes it. */
  closeLabel?: string;
  shouldStretchDrawer?: boolean;
}

export type LayoutOrientation = 'portrait' | 'landscape' | 'sensor' | 'sensorLandscape';

export interface PropertyAnimation {
  from: number;
  to: number;
  duration: number;
  interpolation?: { type: 'fastOutSlowIn' };
}

export interface ViewAnimation {
  translationY?: PropertyAnimation;
  alpha?: PropertyAnimation;
}

/** The top-level properties animate the screen that the command targets. */
export interface TransitionAnimation extends ViewAnimation {
  enabled?: boolean;
  waitForRender?: boolean;
  /** Animates the entering screen. */
  enter?: ViewAnimation;
  /** Animates the exiting screen. */
  exit?: ViewAnimation;
}

export interface ScreenOptions {
  statusBar?: {
    visible?: boolean;
    drawBehind?: boolean;
    backgroundColor?: string;
    style?: 'light' | 'dark';
    animate?: boolean;
  };
  navigationBar?: { visible?: boolean; backgroundColor?: string };
  layout?: {
    backgroundColor?: string;
    componentBackgroundColor?: string;
    direction?: 'ltr' | 'rtl';
    orientation?: LayoutOrientation[];
    homeIndicatorAutoHidden?: boolean;
  };
  modalPresentationStyle?: 'fullScreen' | 'overCurrentContext';
  topBar?: TopBarOptions;
  bottomTabs?: {
    visible?: boolean;
    drawBehind?: boolean;
    animate?: boolean;
    backgroundColor?: string;
    titleDisplayMode?: 'alwaysShow';
    testID?: string;
    /** A command, not persistent state: merging the same value again triggers it again. */
    currentTabIndex?: number;
  };
  bottomTab?: BottomTabOptions;
  sideMenu?: { left?: SideMenuSideOptions; right?: SideMenuSideOptions; openGestureMode?: 'bezel' };
  overlay?: { interceptTouchOutside?: boolean; handleKeyboardEvents?: boolean };
  animations?: {
    setRoot?: TransitionAnimation;
    setStackRoot?: TransitionAnimation;
    push?: TransitionAnimation;
    pop?: TransitionAnimation;
    showModal?: TransitionAnimation;
    dismissModal?: TransitionAnimation;
  };
  /** Blurs the focused text input when the screen unmounts. */
  blurOnUnmount?: boolean;
}

export interface ComponentLayout {
  id?: string;
  name: string;
  passProps?: ScreenProps;
  options?: ScreenOptions;
}

export interface StackLayout {
  id?: string;
  children: ComponentLayout[];
  options?: ScreenOptions;
}

export interface BottomTabsLayout {
  id: string;
  children: StackLayout[];
  options?: ScreenOptions;
}

export interface SideMenuLayout {
  left?: ComponentLayout;
  right?: ComponentLayout;
  center: BottomTabsLayout;
  options?: ScreenOptions;
}

export type RootLayout =
  { component: ComponentLayout } | { stack: StackLayout } | { sideMenu: SideMenuLayout };

export interface NavigationConstants {
  bottomTabsHeight: number;
  topBarHeight: number;
  /** The button id emitted when the host's back button is pressed. */
  backButtonId: string;
}

export type CommandName =
  | 'setRoot'
  | 'setDefaultOptions'
  | 'push'
  | 'pop'
  | 'popTo'
  | 'popToRoot'
  | 'setStackRoot'
  | 'showModal'
  | 'dismissModal'
  | 'showOverlay'
  | 'dismissOverlay'
  | 'mergeOptions'
  | 'updateProps';

export interface ComponentEvent {
  componentId: string;
  componentName: string;
  passProps?: ScreenProps;
  /** A button or title, not a screen. */
  isInTopBar?: boolean;
}

export interface ButtonPressedEvent {
  buttonId: string;
  componentId: string;
}

export interface TabSelectedEvent {
  selectedTabIndex: number;
  unselectedTabIndex: number;
}

/** A component that threw while rendering; the host shows an empty screen instead. */
export interface ScreenFailure {
  componentId: string;
  componentName: string;
  error: unknown;
}

export interface ComponentListener {
  componentDidAppear?(event: ComponentEvent): void;
  componentDidDisappear?(event: ComponentEvent): void;
  navigationButtonPressed?(event: ButtonPressedEvent): void;
}

export type StaticOptions = ScreenOptions | ((props: ScreenProps & HostProps) => ScreenOptions);

// biome-ignore lint/suspicious/noExplicitAny: each screen declares its own props, which the host can't know.
export type ScreenComponent = ComponentType<any> & { options?: StaticOptions };

/**
 * Navigation commands. Each resolves when its change is on screen and rejects if it can't be
 * performed.
 */
export interface NavigationHost {
  registerScreen(name: string, factory: () => ScreenComponent, bare: () => ScreenComponent): void;

  setRoot(layout: RootLayout): Promise<void>;
  setDefaultOptions(options: ScreenOptions): Promise<void>;
  push(componentId: string, layout: ComponentLayout): Promise<void>;
  pop(componentId: string, options?: ScreenOptions): Promise<void>;
  popTo(componentId: string): Promise<void>;
  popToRoot(componentId: string): Promise<void>;
  setStackRoot(componentId: string, layouts: ComponentLayout[]): Promise<void>;
  showModal(layout: StackLayout): Promise<void>;
  dismissModal(componentId: string): Promise<void>;
  showOverlay(layout: ComponentLayout): Promise<void>;
  dismissOverlay(componentId: string): Promise<void>;
  /** Dismisses every overlay except those of the named screens. */
  dismissAllOverlays(keptNames: string[]): Promise<void>;
  mergeOptions(componentId: string, options: ScreenOptions): Promise<void>;
  updateProps(componentId: string, props: ScreenProps): Promise<void>;
  getConstants(): Promise<NavigationConstants>;

  onAppLaunched(listener: () => void): Subscription;
  /** Android has started a new activity for the running app, perhaps to open a link. */
  onActivityRestarted(listener: () => void): Subscription;
  onComponentWillAppear(listener: (event: ComponentEvent) => void): Subscription;
  onComponentDidAppear(listener: (event: ComponentEvent) => void): Subscription;
  onComponentDidDisappear(listener: (event: ComponentEvent) => void): Subscription;
  onButtonPressed(listener: (event: ButtonPressedEvent) => void): Subscription;
  onTabSelected(listener: (event: TabSelectedEvent) => void): Subscription;
  onCommandStarted(listener: (command: CommandName) => void): Subscription;
  onCommandCompleted(listener: (command: CommandName) => void): Subscription;
  onScreenFailure(listener: (failure: ScreenFailure) => void): Subscription;
  /** Shown in place of a screen that throws while rendering; it receives an `onRetry` prop. */
  registerErrorView(component: ScreenComponent): void;
  /** Subscribes to the events of a single component. */
  bindComponent(componentId: string, listener: ComponentListener): Subscription;
  /** Repeats "did appear" to the listeners of a component that mounted after it had appeared. */
  replayDidAppear(componentId: string): void;
  isOverlay(componentId: string): boolean;
}
