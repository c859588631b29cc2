/*
 * Translates the app's screen names into the view names that mParticle receives. Two tables are
 * tried in turn, one keyed by screen and one by content section, and a name that neither knows
 * passes through unchanged.
 */
import { ContentSection } from '#/content/vocabulary';
import { toCamelCase } from '#/lib/toCamelCase';
import { Screens } from '#/navigation/Screens';
import { MParticleViewName } from '../providers/mParticleEvents';

/**
 * Keys are matched exactly, without any change of case. The names on both sides mostly agree, but
 * PREFERENCES is reported as Settings. A screen that is missing here isn't an error: it falls
 * through to the sections and then to its own name.
 */
export const SCREEN_TO_VIEW_NAME_MAP = new Map<string, MParticleViewName>([
  [Screens.ACCOUNT, MParticleViewName.Account],
  [Screens.ACCOUNT_INFORMATION, MParticleViewName.AccountInformation],
  [Screens.ATHLETES, MParticleViewName.Athletes],
  [Screens.ATHLETE_PROFILE, MParticleViewName.AthleteProfile],
  [Screens.AUTH_OPTIONS, MParticleViewName.AuthOptions],
  [Screens.BROWSE, MParticleViewName.Browse],
  [Screens.CUSTOM_SECTION, MParticleViewName.CustomSection],
  [Screens.DELETE_ACCOUNT, MParticleViewName.DeleteAccount],
  [Screens.EMBEDDED_WEB_PAGE, MParticleViewName.EmbeddedWebPage],
  [Screens.EPG, MParticleViewName.EPG],
  [Screens.FAVOURITES, MParticleViewName.Favourites],
  [Screens.FIGHTER_STATS, MParticleViewName.FighterStats],
  [Screens.HISTORY, MParticleViewName.History],
  [Screens.HOME, MParticleViewName.Home],
  [Screens.LANGUAGES_PAGE, MParticleViewName.LanguagesPage],
  [Screens.LIVE, MParticleViewName.Live],
  [Screens.LOGIN, MParticleViewName.Login],
  [Screens.NEWS, MParticleViewName.News],
  [Screens.NEWS_ITEM, MParticleViewName.NewsItem],
  [Screens.PARENTAL_CONTROLS, MParticleViewName.ParentalControls],
  [Screens.PASSWORD_RESET, MParticleViewName.PasswordReset],
  [Screens.PLAYLIST, MParticleViewName.Playlist],
  [Screens.PROFILE, MParticleViewName.Profile],
  [Screens.REGISTER, MParticleViewName.Register],
  [Screens.SCHEDULE, MParticleViewName.Schedule],
  [Screens.SEARCH, MParticleViewName.Search],
  [Screens.SEASON, MParticleViewName.Season],
  [Screens.SERIES, MParticleViewName.Series],
  [Screens.PREFERENCES, MParticleViewName.Settings],
  [Screens.SPLASH, MParticleViewName.Splash],
  [Screens.UPGRADE, MParticleViewName.Upgrade],
  [Screens.USER_PROFILE_LIST, MParticleViewName.UserProfileList],
  [Screens.VIDEO, MParticleViewName.Video],
  [Screens.WATCHLIST, MParticleViewName.Watchlist],
  [Screens.WATCHLIST_COLLECTION, MParticleViewName.WatchlistCollection],
]);

/**
 * Looked up with a camel-cased name, so a key in any other form would never match. Each view name
 * here also occurs in the screen table, so a section and its screen count as the same view.
 */
export const SECTION_TO_VIEW_NAME_MAP = new Map<string, MParticleViewName>([
  [ContentSection.BROWSE, MParticleViewName.Browse],
  [ContentSection.EPG, MParticleViewName.EPG],
  [ContentSection.FAVOURITE, MParticleViewName.Favourites],
  [ContentSection.HISTORY, MParticleViewName.History],
  [ContentSection.HOME, MParticleViewName.Home],
  [ContentSection.NEWS, MParticleViewName.News],
  [ContentSection.PLAYLIST, MParticleViewName.Playlist],
  [ContentSection.SCHEDULE, MParticleViewName.Schedule],
  [ContentSection.SEARCH, MParticleViewName.Search],
]);

/** A screen is tracked under its section, if it was opened with one, or else under its name. */
export function mapScreenNameToViewName(name: string): string {
  // The screen table goes first, so an exact screen name wins over a section. As the last resort
  // is the raw name, the result may be a string outside MParticleViewName.
  return (
    SCREEN_TO_VIEW_NAME_MAP.get(name) ?? SECTION_TO_VIEW_NAME_MAP.get(toCamelCase(name)) ?? name
  );
}
