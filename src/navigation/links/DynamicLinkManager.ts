import { DynamicModules } from '#/analytics/DynamicModules';
import { LoggerService } from '#/base/logging/LoggerService';
import type { DynamicLink, DynamicLinks } from '#/platform/firebase/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { dynamicLinkDispatch } from './dynamicLinkDispatch';

/** Handles dynamic links, which a link service resolves to URLs on the realm's website. */
export class DynamicLinkManager {
  static module: DynamicLinks | undefined;
  static config: { baseUrl?: string } = {};
  static link: DynamicLink | undefined;
  static isInitialUrlConsumed = false;
  static dispatch = dynamicLinkDispatch;

  static init(): void {
    const hasConfiguration = Boolean(DependencyManager.getRealmData()?.dynamicLinks);
    if (!SupportedFeatures.static.enableDynamicLinks || !hasConfiguration) return;
    DynamicLinkManager.module = DynamicModules.firebase().links;
    if (!DynamicLinkManager.module) return;
    const domain = DependencyManager.getInstance()?.preferredDomain;
    DynamicLinkManager.config = { baseUrl: `https://${domain}` };
    DynamicLinkManager.module.onLink(DynamicLinkManager.handleLink);
  }

  static readonly handleLink = ({ url }: DynamicLink): void => {
    const { baseUrl } = DynamicLinkManager.config;
    if (!baseUrl) return;
    DynamicLinkManager.dispatch(url.replace(baseUrl, '')).catch(payload =>
      LoggerService.logError({ message: 'DynamicLinkManager:handleLink', payload }),
    );
  };

  /** Opens the launch link, once per process. */
  static async handleInitialLink(): Promise<void> {
    const link = await DynamicLinkManager.module?.getInitialLink();
    const isNew = link && link.url !== DynamicLinkManager.link?.url;
    if (!isNew || DynamicLinkManager.isInitialUrlConsumed) return;
    DynamicLinkManager.isInitialUrlConsumed = true;
    DynamicLinkManager.link = link;
    DynamicLinkManager.handleLink(link);
  }
}
