import { isE2E } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import type { Subscription } from '#/lib/Subscription';
import { appState } from '#/platform/appState';
import { device } from '#/platform/device';
import { e2eBridge } from '#/platform/e2eBridge';
import { links } from '#/platform/links';
import { DependencyManager } from '#/realm/DependencyManager';
import { dynamicLinkDispatch } from './dynamicLinkDispatch';
import { getRouteInfo } from './getRouteInfo';
import { DeepLinkAction, getRoutes } from './routeNames';
import type { RouteResult } from './types';

/** Lets an in-progress screen transition finish first. */
const SETTLING_TIME = 500;

/** Links that must not act again when the page is reloaded. */
const ACTIONS: string[] = Object.values(DeepLinkAction);

const WEB_HOST = /^https?:\/\/[^/]*\/?/;
const APP_SCHEME = /^[a-z][a-z\d+.-]*:\/\//i;

/** Handles deep links that arrive as full URLs. */
export class DeepLinkManager {
  static config: { deepLinkPrefix?: string } = {};
  static urlListener: Subscription | undefined;
  static isInitialUrlConsumed = false;
  /** Whether a link, or a notification's, has been opened since the app came to the front. */
  static hasOpenedLink = false;
  /** The last URL that the listener received since the app came to the front. */
  private static receivedUrl: string | undefined;
  static dispatch = dynamicLinkDispatch;

  static init(): void {
    const prefix = DependencyManager.getInstance()?.appSettings.deepLinkUrlPrefix;
    DeepLinkManager.config = { deepLinkPrefix: prefix && `${prefix}://` };
  }

  /** Listens from the first screen that can handle a link until the process ends. */
  static createListener(): void {
    if (DeepLinkManager.urlListener) return;
    DeepLinkManager.urlListener = links.addListener((url, isFromPage) => {
      // From now on, Android also returns it as the initial one.
      DeepLinkManager.isInitialUrlConsumed = true;
      DeepLinkManager.receivedUrl = url;
      // It could sign the viewer in to another account.
      if (isFromPage && DeepLinkManager.findRoute(url)?.route?.isAuthRoute) return;
      DeepLinkManager.handleIncomingUrl(url);
    });
    appState.addListener(state => {
      if (state !== 'background') return;
      DeepLinkManager.receivedUrl = undefined;
      DeepLinkManager.hasOpenedLink = false;
    });
    if (isE2E()) e2eBridge.open('openLink', DeepLinkManager.handleLink);
  }

  static readonly handleLink = (url: string): void => {
    DeepLinkManager.hasOpenedLink = true;
    const path = DeepLinkManager.stripUrl(url);
    if (!path) return;
    DeepLinkManager.dispatch(path).catch(payload =>
      LoggerService.logError({ message: 'DeepLinkManager:handleLink', payload }),
    );
  };

  /** Opens the launch URL, once per process. */
  static async handleInitialUrl(): Promise<void> {
    if (DeepLinkManager.isInitialUrlConsumed) return;
    DeepLinkManager.isInitialUrlConsumed = true;
    const url = await links.getInitialUrl();
    if (url) DeepLinkManager.handleIncomingUrl(url);
  }

  /** Opens the URL of a new activity, unless the listener has received it, too. */
  static async handleRestartUrl(): Promise<void> {
    // Until then, it is still the initial URL.
    if (!DeepLinkManager.urlListener) return;
    const url = await links.getInitialUrl();
    if (url && url !== DeepLinkManager.receivedUrl) DeepLinkManager.handleIncomingUrl(url);
  }

  private static readonly handleIncomingUrl = (url: string): void => {
    DeepLinkManager.hasOpenedLink = true;
    if (device.isBrowser) {
      const { name = '', route } = DeepLinkManager.findRoute(url) ?? {};
      if (!route?.isAuthRoute && !ACTIONS.includes(name)) links.restorePath();
      if (!route) return;
    }
    setTimeout(() => DeepLinkManager.handleLink(url), SETTLING_TIME);
  };

  private static stripUrl(url: string): string {
    if (WEB_HOST.test(url)) return url.replace(WEB_HOST, '');
    const { deepLinkPrefix = '' } = DeepLinkManager.config;
    return url.replace(deepLinkPrefix, '').replace(APP_SCHEME, '');
  }

  /** In the browser there is always a URL, and most are not deep links. */
  private static findRoute(url: string): RouteResult | undefined {
    const names = getRoutes(DependencyManager.getRealmData()?.settings.urlLanguage);
    try {
      return getRouteInfo(DeepLinkManager.stripUrl(url), names);
    } catch {
      // A malformed query string is not a valid link.
      return undefined;
    }
  }
}
