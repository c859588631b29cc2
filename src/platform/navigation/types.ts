import type { ComponentType } from 'react';
import type { Subscription } from '#/lib/Subscription';

export type ScreenProps = Record<string, unknown>;

/** What the host adds to the inputs of every component it draws. */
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
  /** False: a press is only reported, and the screen closes itself. */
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
  /** The icon is drawn at its pixel size divided by this. */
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
  /** An order, not a lasting state: the same value merged again acts again. */
  visible?: boolean;
  width?: number;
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

/** Its own members move the screen that the command is about. */
export interface TransitionAnimation extends ViewAnimation {
  enabled?: boolean;
  waitForRender?: boolean;
  /** Moves the screen that comes. */
  enter?: ViewAnimation;
  /** Moves the screen that goes. */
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
    /** An order, not a lasting state: the same value merged again acts again. */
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
  /** Takes the focus from a text field when the screen is gone. */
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
  statusBarHeight: number;
  topBarHeight: number;
  /** The button id that a press of the host's own back button reports. */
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
}

export interface ButtonPressedEvent {
  buttonId: string;
  componentId: string;
}

export interface TabSelectedEvent {
  selectedTabIndex: number;
  unselectedTabIndex: number;
}

/** A component that failed while it was drawn; the host shows an empty screen in its place. */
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

export type StaticOptions = ScreenOptions | ((inputs: ScreenProps & HostProps) => ScreenOptions);

// biome-ignore lint/suspicious/noExplicitAny: a screen declares its own inputs, which the host can't know.
export type ScreenComponent = ComponentType<any> & { options?: StaticOptions };

/** Moves screens. Every command settles when its change is on screen and rejects when it can't be done. */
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
  mergeOptions(componentId: string, options: ScreenOptions): Promise<void>;
  updateProps(componentId: string, inputs: ScreenProps): Promise<void>;
  getConstants(): Promise<NavigationConstants>;

  onAppLaunched(listener: () => void): Subscription;
  onComponentWillAppear(listener: (event: ComponentEvent) => void): Subscription;
  onComponentDidAppear(listener: (event: ComponentEvent) => void): Subscription;
  onComponentDidDisappear(listener: (event: ComponentEvent) => void): Subscription;
  onButtonPressed(listener: (event: ButtonPressedEvent) => void): Subscription;
  onTabSelected(listener: (event: TabSelectedEvent) => void): Subscription;
  onCommandStarted(listener: (command: CommandName) => void): Subscription;
  onCommandCompleted(listener: (command: CommandName) => void): Subscription;
  onScreenFailure(listener: (failure: ScreenFailure) => void): Subscription;
  /** Hears only the events of one component. */
  bindComponent(componentId: string, listener: ComponentListener): Subscription;
}
