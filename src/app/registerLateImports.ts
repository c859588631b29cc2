import { type LateImports, lateImports } from '#/base/lateImports';
import * as alerts from '#/components/alerts/alerts';
import * as sheets from '#/components/sheets/questions';
import { DownloadManager } from '#/downloads/DownloadManager';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { PopularSelectors } from '#/flows/popular/selectors';
import { LanguageThunks } from '#/labels/language/thunks';
import { SearchSelectors } from '#/lists/search/selectors';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import * as navigate from '#/navigation/navigate';
import * as overlays from '#/navigation/overlays';
import * as presets from '#/navigation/presets';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { setDefaultNavigationOptions } from '#/navigation/setDefaultNavigationOptions';
import { DependencyManager } from '#/realm/DependencyManager';
import { createHttpService } from '#/realm/http/createHttp';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import { Images } from '#/theme/images/Images';

/** Getters, so that each module is evaluated only when it is first needed. */
const implementations: LateImports = {
  get alerts() {
    return alerts;
  },
  get AuthenticationManager() {
    return AuthenticationManager;
  },
  get createHttpService() {
    return createHttpService;
  },
  get DeepLinkManager() {
    return DeepLinkManager;
  },
  get DownloadManager() {
    return DownloadManager;
  },
  get LanguageThunks() {
    return LanguageThunks;
  },
  get LiveEventSelectors() {
    return LiveEventSelectors;
  },
  get navigate() {
    return navigate;
  },
  get NavigationState() {
    return NavigationState;
  },
  get NavigationWrapper() {
    return NavigationWrapper;
  },
  get overlays() {
    return overlays;
  },
  get PopularSelectors() {
    return PopularSelectors;
  },
  get presets() {
    return presets;
  },
  get PushNotificationManager() {
    return PushNotificationManager;
  },
  get SearchSelectors() {
    return SearchSelectors;
  },
  get session() {
    return session;
  },
  get setDefaultNavigationOptions() {
    return setDefaultNavigationOptions;
  },
  get sheets() {
    return sheets;
  },
  get images() {
    return Images;
  },
  getRealmData: () => DependencyManager.getRealmData(),
};

/** Registers the higher-layer modules that lower layers access through `lateImports`. */
export function registerLateImports(): void {
  Object.defineProperties(lateImports, Object.getOwnPropertyDescriptors(implementations));
}
