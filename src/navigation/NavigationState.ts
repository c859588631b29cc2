import { unbuilt } from '#/app/unbuilt';
import type { ButtonPressedEvent, ComponentEvent, Subscription } from '#/platform/navigation/types';
import type { AppScreenState } from './AppScreenState';

export const NavigationStateListeners = {
  STACK_READY: 'stackReady',
  APP_READY: 'appReady',
} as const;
export type NavigationStateEvent =
  (typeof NavigationStateListeners)[keyof typeof NavigationStateListeners];

export interface BottomTabEntry {
  componentId: string;
  screen: string;
  type?: string;
}

/** The process-wide record of where the user is. */
export class NavigationState {
  /** The component from which the side menu opens its screens. */
  static menuComponentId = '';

  static get componentId(): string | undefined {
    return unbuilt('componentId');
  }
  static get componentName(): string | undefined {
    return unbuilt('componentName');
  }
  static get componentTrackingName(): string | undefined {
    return unbuilt('componentTrackingName');
  }
  static get prevComponentName(): string | undefined {
    return unbuilt('prevComponentName');
  }
  static get isSideMenuVisible(): boolean {
    return unbuilt('isSideMenuVisible');
  }
  static get activeBottomTabIndex(): number | undefined {
    return unbuilt('activeBottomTabIndex');
  }
  static get activeBottomTabStackId(): string {
    return unbuilt('activeBottomTabStackId');
  }
  static get currentVideoSessionId(): number {
    return unbuilt('currentVideoSessionId');
  }
  static handleComponentDidAppear(_event: ComponentEvent, _state: AppScreenState): void {
    unbuilt('handleComponentDidAppear');
  }
  static handleComponentDidDisappear(_event: ComponentEvent): void {
    unbuilt('handleComponentDidDisappear');
  }
  static handleButtonPressed(_event: ButtonPressedEvent): void {
    unbuilt('handleButtonPressed');
  }
  static resetComponentId(): void {
    unbuilt('resetComponentId');
  }
  static resetSideMenuVisibility(): void {
    unbuilt('resetSideMenuVisibility');
  }
  /** Empties the tab list; the application root calls it before it records its own tabs. */
  static resetBottomTabs(): void {
    unbuilt('resetBottomTabs');
  }
  static pushBottomTab(_entry: BottomTabEntry): void {
    unbuilt('pushBottomTab');
  }
  static getBottomTabComponentId(_index: number): string | undefined {
    return unbuilt('getBottomTabComponentId');
  }
  static getBottomTabScreen(_index: number): string | undefined {
    return unbuilt('getBottomTabScreen');
  }
  static getBottomTabType(_index: number): string | undefined {
    return unbuilt('getBottomTabType');
  }
  static isBottomTabComponentId(_componentId: string): boolean {
    return unbuilt('isBottomTabComponentId');
  }
  static setActiveBottomTabIndex(_index: number): void {
    unbuilt('setActiveBottomTabIndex');
  }
  static setAppStartCb(_callback: () => void): void {
    unbuilt('setAppStartCb');
  }
  static getAppStartCb(): (() => void) | undefined {
    return unbuilt('getAppStartCb');
  }
  static resetAppStartCb(): void {
    unbuilt('resetAppStartCb');
  }
  static handleAppStartCb(): void {
    unbuilt('handleAppStartCb');
  }
  static getShouldShowAdobeProviderPrompt(): boolean {
    return unbuilt('getShouldShowAdobeProviderPrompt');
  }
  static setShouldShowAdobeProviderPrompt(_flag: boolean): void {
    unbuilt('setShouldShowAdobeProviderPrompt');
  }
  static getShouldShowAppNotSupported(): boolean {
    return unbuilt('getShouldShowAppNotSupported');
  }
  static setShouldShowAppNotSupported(_flag: boolean): void {
    unbuilt('setShouldShowAppNotSupported');
  }
  static getShouldShowUserProfileInit(): boolean {
    return unbuilt('getShouldShowUserProfileInit');
  }
  static setShouldShowUserProfileInit(_flag: boolean): void {
    unbuilt('setShouldShowUserProfileInit');
  }
  static getShouldShowUserProfileSelect(): boolean {
    return unbuilt('getShouldShowUserProfileSelect');
  }
  static setShouldShowUserProfileSelect(_flag: boolean): void {
    unbuilt('setShouldShowUserProfileSelect');
  }
  static generateSessionId(): number {
    return unbuilt('generateSessionId');
  }
  static setSessionId(_id: number): void {
    unbuilt('setSessionId');
  }
  static removeSessionId(_id: number): void {
    unbuilt('removeSessionId');
  }
  static addEventListener(_event: NavigationStateEvent, _callback: () => void): Subscription {
    return unbuilt('addEventListener');
  }
  static triggerEventListeners(_event: NavigationStateEvent): void {
    unbuilt('triggerEventListeners');
  }
}
