import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ContentSearchEngineType } from '#/realm/vocabulary';
import { Screens } from './Screens';

const withMetadataViews = new Map<string, string>([
  [Screens.PLAYLIST, Screens.CMS_PLAYLIST],
  [Screens.SEASON, Screens.CMS_SEASON],
  [Screens.SERIES, Screens.CMS_SERIES],
]);

/** Maps a screen to its server-driven variant if the realm enables it. */
export function getCMSScreen(screen: string): string {
  const described = withMetadataViews.get(screen);
  if (described) {
    return SupportedFeatures.dynamic.enableEnhancedMetadataViews ? described : screen;
  }
  if (screen === Screens.SEARCH) {
    const engine = DependencyManager.getRealmData()?.settings.contentSearchEngine;
    return engine === ContentSearchEngineType.CORVANE ? Screens.CMS_SEARCH : screen;
  }
  return screen;
}
