import { store } from '#/base/store';
import type { HeartbeatState } from '#/content/heartbeats/types';
import { LanguageSelectors } from '#/labels/language/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import { DEFAULT_COMPONENTS } from '../engine/defaultComponents';
import { PageManager } from '../engine/PageManager';
import { getCMSTheme } from '../getCMSTheme';
import { CMSHandlers } from '../handlers/CMSHandlers';
import type { PageProps } from '../handlers/types';
import { CMSLayout } from '../layouts/CMSLayout';
import { CMSTransformers } from '../transformers/CMSTransformers';

export const CMSPageManager = {
  /** Creates a page manager with the app's theme, handlers, transformers and components. */
  init(props: PageProps, heartbeats?: HeartbeatState): PageManager {
    const language = LanguageSelectors.getLanguagePrefix(store.getState());
    const pageManager = new PageManager(DEFAULT_COMPONENTS, language);
    const realm = DependencyManager.getRealmData();
    if (realm) pageManager.setTheme(getCMSTheme(realm));
    CMSHandlers.setHandlers(pageManager, props);
    CMSTransformers.init(pageManager, props.page, heartbeats);
    CMSLayout.register(pageManager);
    return pageManager;
  },
};
