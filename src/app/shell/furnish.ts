import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { BatchdotcomService } from '#/analytics/BatchdotcomService';
import { ConsentManager } from '#/analytics/ConsentManager';
import { type Upstairs, upstairs } from '#/app/upstairs';
import * as alerts from '#/components/alerts/alerts';
import { Images } from '#/components/images/Images';
import * as sheets from '#/components/sheets/questions';
import { LiveEventSelectors } from '#/flows/liveEvent/selectors';
import { PopularSelectors } from '#/flows/popular/selectors';
import { getErrorLabel } from '#/labels/getErrorLabel';
import { getLabel } from '#/labels/getLabel';
import { LanguageThunks } from '#/labels/language/thunks';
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
import { getProviders } from '#/session/providers/getProviders';
import { session } from '#/session/session';

/** Hands the lower floors what they ask of the higher ones. */
export function furnish(): void {
  const furniture: Upstairs = {
    alerts,
    AnalyticsManager,
    AuthenticationManager,
    BatchdotcomService,
    ConsentManager,
    createHttpService,
    getErrorLabel,
    getLabel,
    getProviders,
    getRealmData: () => DependencyManager.getRealmData(),
    images: Images,
    LanguageThunks,
    LiveEventSelectors,
    navigate,
    NavigationState,
    NavigationWrapper,
    overlays,
    PopularSelectors,
    presets,
    PushNotificationManager,
    session,
    setDefaultNavigationOptions,
    sheets,
  };
  Object.assign(upstairs, furniture);
}
