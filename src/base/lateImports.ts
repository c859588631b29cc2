import type { ComponentType } from 'react';
import type { AnalyticsManager } from '#/analytics/AnalyticsManager';
import type { BatchdotcomService } from '#/analytics/BatchdotcomService';
import type { ConsentManager } from '#/analytics/ConsentManager';
import type { ContentItem, ContentRow, SubEvent } from '#/content/types';
import type { LanguageThunks } from '#/labels/language/thunks';
import type { NavigationState } from '#/navigation/NavigationState';
import type { NavigationWrapper } from '#/navigation/NavigationWrapper';
import type { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import type { AuthenticationManager } from '#/session/AuthenticationManager';
import type { session } from '#/session/session';
import type { RootState } from './store';

/**
 * What lower floors ask of higher ones while the application runs. The top floor fills it at
 * start-up, so that a lower module never imports a higher one and no import cycle arises.
 */
export interface LateImports {
  AnalyticsManager: typeof AnalyticsManager;
  AuthenticationManager: typeof AuthenticationManager;
  BatchdotcomService: typeof BatchdotcomService;
  ConsentManager: typeof ConsentManager;
  LanguageThunks: typeof LanguageThunks;
  NavigationState: typeof NavigationState;
  NavigationWrapper: typeof NavigationWrapper;
  PushNotificationManager: typeof PushNotificationManager;
  session: typeof session;
  /** The client asks the service root for the realm, and the service root builds the client. */
  createHttpService: typeof import('#/realm/http/createHttp').createHttpService;
  /** The current realm; absent until the service root is set up. */
  getRealmData: typeof import('#/realm/DependencyManager').DependencyManager.getRealmData;
  getProviders: typeof import('#/session/providers/getProviders').getProviders;
  /** Lists of content that other domains hand out as rows. */
  LiveEventSelectors: typeof import('#/flows/liveEvent/selectors').LiveEventSelectors;
  PopularSelectors: typeof import('#/flows/popular/selectors').PopularSelectors;
  SearchSelectors?: { getBuckets(state: RootState): ContentRow[] };
  AthleteSelectors?: {
    getSelectedAthleteState(
      state: RootState,
    ): { videos?: { contentItems?: ContentItem[] } } | undefined;
  };
  /** The words of the selected language. */
  getLabel: typeof import('#/labels/getLabel').getLabel;
  getErrorLabel: typeof import('#/labels/getErrorLabel').getErrorLabel;
  /** The built-in pictures, which a theme may replace. */
  images: typeof import('#/theme/images/Images').Images;
  /** Alerts with the application's own texts. */
  alerts: typeof import('#/components/alerts/alerts');
  /** Sheets that are awaited as questions. */
  sheets: typeof import('#/components/sheets/questions');
  /** Moves between screens. */
  navigate: typeof import('#/navigation/navigate');
  /** Options that several moves share. */
  presets: typeof import('#/navigation/presets');
  setDefaultNavigationOptions: typeof import('#/navigation/setDefaultNavigationOptions').setDefaultNavigationOptions;
  /** Prepares the sign-in flow that asks for what an account lacks. */
  createMissingInformationFlow?(missing: import('#/profiles/account/api').MissingInformation): void;
  /** Absent in a build without offline downloads. */
  DownloadManager?: { start(): void; setEnabled?(isEnabled: boolean): void };
  /** Absent in a build without plugins. */
  plugins?: import('#/plugins/types').PluginServices;
  /** The bouts of an event; absent in a build without athletes. */
  FightCard?: ComponentType<{
    componentId?: string;
    subEvents?: SubEvent[];
    /** In columns; a list when absent. */
    grid?: boolean;
    /** False: the comparison of two fighters takes the list's place. */
    shouldOpenInNewScreen?: boolean;
  }>;
  /** The guides beside and under the player; absent in a build without a guide. */
  guide?: import('#/guide/types').GuideViews;
  /** The videos on the device; absent in a build without offline downloads. */
  DownloadList?: ComponentType<{
    componentId?: string;
    isDownloadable?: boolean;
    isFullScreen?: boolean;
    selectedDownloadGroup?: unknown;
  }>;
  /** Splash, toasts, pop-ups and everything else above the current stack. */
  overlays: typeof import('#/navigation/overlays');
}

export const lateImports = {} as LateImports;
