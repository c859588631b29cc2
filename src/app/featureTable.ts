/**
 * The feature screens. Phones and Jest import this file statically. In the browser it is the root
 * of one chunk, which is fetched when the first screen is idle, or earlier if something needs it.
 * One chunk, because Metro moves whatever two chunks share into the initial download.
 *
 * - **A screen or overlay**: add one row to `featureScreens`. Top-bar buttons go in `screenTable.ts`.
 * - **Static `options`** are read before the chunk arrives. Export them from a small module of their
 *   own, assign that to `Screen.options`, and list it in `featureScreenOptions.ts`.
 * - **A feature embeds another feature's view** (the player shows the guide): use a plain import.
 *   Both are in this chunk.
 * - **A screen of `screenTable.ts` embeds a feature's view** (browse shows a guide row): add a row
 *   to `featureViews`, and import the view through a pair of one-line files beside it, with the
 *   same extension (Metro prefers `.ts` to `.web.tsx`):
 *
 *       // LazyGuideRow.ts
 *       export { GuideRow as LazyGuideRow } from './GuideRow';
 *       // LazyGuideRow.web.ts
 *       export const LazyGuideRow = lazyView('GuideRow');
 *
 * Reducers, sagas and navigation commands are in the initial download, so they must not import a
 * feature's components.
 */

import { FighterStats } from '#/athletes/comparison/FighterStats';
import { Athletes } from '#/athletes/directory/Athletes';
import { AthleteProfile } from '#/athletes/profile/AthleteProfile';
import { AthleteVideos } from '#/athletes/profile/AthleteVideos';
import { ContentActionSheet } from '#/browse/contentSheet/ContentActionSheet';
import { LiteVideo } from '#/browse/heroes/LiteVideo';
import { NewsItem } from '#/browse/screens/NewsItem';
import { Playlist } from '#/browse/screens/Playlist';
import { Season } from '#/browse/screens/Season';
import { MenuPreferences } from '#/chrome/menu/MenuPreferences';
import { BottomTabWebView } from '#/components/web/BottomTabWebView';
import { EmbeddedWebPage } from '#/components/web/EmbeddedWebPage';
import { WebBrowser } from '#/components/web/WebBrowser';
import { DownloadedSeries } from '#/downloads/screens/DownloadedSeries';
import { Downloads } from '#/downloads/screens/Downloads';
import { EPGPlayer } from '#/guide/row/EPGPlayer';
import { Schedule } from '#/guide/Schedule';
import { EPGScreen } from '#/guide/screen/EPGScreen';
import { Search } from '#/lists/screens/search/Search';
import { MyList } from '#/lists/screens/watchlists/MyList';
import { Watchlist } from '#/lists/screens/watchlists/Watchlist';
import { WatchlistCollection } from '#/lists/screens/watchlists/WatchlistCollection';
import { ActionSheetAddToWatchlist } from '#/lists/sheets/ActionSheetAddToWatchlist';
import { ActionSheetCreateWatchlist } from '#/lists/sheets/ActionSheetCreateWatchlist';
import { Events } from '#/live/events/Events';
import { LiveActionSheet } from '#/live/sheet/LiveActionSheet';
import { LiveStatEvent } from '#/live/stats/screens/LiveStatEvent';
import { LiveStatEvents } from '#/live/stats/screens/LiveStatEvents';
import { LiveStatFightStat } from '#/live/stats/screens/LiveStatFightStat';
import { Screens } from '#/navigation/Screens';
import { CMSGrid } from '#/pages/screens/CMSGrid';
import { CMSReviewForm } from '#/pages/screens/CMSReviewForm';
import { CMSSchedule } from '#/pages/screens/CMSSchedule';
import { CMSSearch } from '#/pages/screens/CMSSearch';
import { CMSInterstitial, CMSPage, CMSPlaylist, CMSSeason } from '#/pages/screens/contentScreens';
import { VideoOverlay } from '#/player/host/VideoOverlay';
import { Video } from '#/player/screen/Video';
import { VideoBottomBar } from '#/player/sidebar/VideoBottomBar';
import { VideoSidebar } from '#/player/sidebar/VideoSidebar';
import { NorvMessagingOverlay } from '#/plugins/messaging/NorvMessagingOverlay';
import { Plugin } from '#/plugins/Plugin';
import { UserProfileSelectorList } from '#/profiles/avatar/UserProfileSelectorList';
import { UserProfileAvatarSelect } from '#/profiles/list/UserProfileAvatarSelect';
import { UserProfileList } from '#/profiles/list/UserProfileList';
import { Account } from '#/profiles/screens/Account';
import { AccountInformation } from '#/profiles/screens/AccountInformation';
import { PreferencesScreen } from '#/profiles/screens/PreferencesScreen';
import { DeleteAccount } from '#/signin/account/DeleteAccount';
import { PinLogin } from '#/signin/account/PinLogin';
import { ConsentPopUp } from '#/signin/consent/ConsentPopUp';
import { Partitions } from '#/signin/partitions/Partitions';
import { AccountLinking } from '#/signin/screens/AccountLinking';
import { AuthOptions } from '#/signin/screens/AuthOptions';
import { Login } from '#/signin/screens/Login';
import { MissingInformation } from '#/signin/screens/MissingInformation';
import { PasswordReset } from '#/signin/screens/PasswordReset';
import { PasswordResetConfirm } from '#/signin/screens/PasswordResetConfirm';
import { Register } from '#/signin/screens/Register';
import { RegisterConfirm } from '#/signin/screens/RegisterConfirm';
import { WebAuthRegister } from '#/signin/screens/WebAuthRegister';
import { Welcome } from '#/signin/screens/Welcome';
import { AdobeProviderBrowserLogin } from '#/signin/tvProvider/AdobeProviderBrowserLogin';
import { AdobeProviderPrompt } from '#/signin/tvProvider/AdobeProviderPrompt';
import { AdobeProviderSelect } from '#/signin/tvProvider/AdobeProviderSelect';
import { parseMarkdown } from '#/text/markdown/parseMarkdown';
import { Lab } from './lab/Lab';
import { PerformanceMonitorToolbar } from './PerformanceMonitorToolbar';
import type { ScreenTable } from './screenTable';

export const featureScreens: ScreenTable = {
  [Screens.ACCOUNT]: () => Account,
  [Screens.ACCOUNT_INFORMATION]: () => AccountInformation,
  [Screens.ACCOUNT_LINKING]: () => AccountLinking,
  [Screens.ADOBE_PROVIDER_PROMPT]: () => AdobeProviderPrompt,
  [Screens.ADOBE_PROVIDER_SELECT]: () => AdobeProviderSelect,
  [Screens.ATHLETES]: () => Athletes,
  [Screens.ATHLETE_PROFILE]: () => AthleteProfile,
  [Screens.ATHLETE_VIDEOS]: () => AthleteVideos,
  [Screens.AUTH_OPTIONS]: () => AuthOptions,
  [Screens.BOTTOM_TAB_WEB_VIEW]: () => BottomTabWebView,
  [Screens.DELETE_ACCOUNT]: () => DeleteAccount,
  [Screens.DOWNLOADED_SERIES]: () => DownloadedSeries,
  [Screens.DOWNLOADS]: () => Downloads,
  [Screens.CONSENT_POPUP]: () => ConsentPopUp,
  [Screens.CMS_GRID]: () => CMSGrid,
  [Screens.CMS_INTERSTITIAL]: () => CMSInterstitial,
  [Screens.CMS_PLAYLIST]: () => CMSPlaylist,
  [Screens.CMS_SCHEDULE]: () => CMSSchedule,
  [Screens.CMS_SEARCH]: () => CMSSearch,
  [Screens.CMS_SEASON]: () => CMSSeason,
  [Screens.CONTENT_MANAGEMENT_SCREEN]: () => CMSPage,
  [Screens.EMBEDDED_WEB_PAGE]: () => EmbeddedWebPage,
  [Screens.EVENTS]: () => Events,
  [Screens.FIGHTER_STATS]: () => FighterStats,
  [Screens.EPG]: () => EPGScreen,
  [Screens.LAB]: () => Lab,
  [Screens.LIVE_STAT_EVENT]: () => LiveStatEvent,
  [Screens.LIVE_STAT_EVENTS]: () => LiveStatEvents,
  [Screens.LIVE_STAT_FIGHT_STAT]: () => LiveStatFightStat,
  [Screens.LOGIN]: () => Login,
  [Screens.LOGIN_ADOBE]: () => AdobeProviderBrowserLogin,
  [Screens.MISSING_INFORMATION]: () => MissingInformation,
  [Screens.MY_LIST]: () => MyList,
  [Screens.NEWS_ITEM]: () => NewsItem,
  [Screens.PERFORMANCE_MONITOR_TOOLBAR]: () => PerformanceMonitorToolbar,
  [Screens.NORV_MESSAGING_OVERLAY]: () => NorvMessagingOverlay,
  [Screens.PLUGIN]: () => Plugin,
  [Screens.PLAYLIST]: () => Playlist,
  [Screens.PARTITIONS]: () => Partitions,
  [Screens.PASSWORD_RESET]: () => PasswordReset,
  [Screens.PASSWORD_RESET_CONFIRM]: () => PasswordResetConfirm,
  [Screens.PIN_LOGIN]: () => PinLogin,
  [Screens.PREFERENCES]: () => PreferencesScreen,
  [Screens.REGISTER]: () => Register,
  [Screens.REGISTER_CONFIRM]: () => RegisterConfirm,
  [Screens.REGISTER_GENERIC_OAUTH]: () => WebAuthRegister,
  [Screens.REGISTER_GIGYA]: () => WebAuthRegister,
  [Screens.REGISTER_OPEN_ID]: () => WebAuthRegister,
  [Screens.REVIEW_USER_FORM]: () => CMSReviewForm,
  [Screens.SCHEDULE]: () => Schedule,
  [Screens.SEARCH]: () => Search,
  [Screens.SEASON]: () => Season,
  [Screens.SETTINGS]: () => PreferencesScreen,
  [Screens.USER_PROFILE_AVATAR_SELECT]: () => UserProfileAvatarSelect,
  [Screens.USER_PROFILE_LIST]: () => UserProfileList,
  [Screens.VIDEO]: () => Video,
  [Screens.VIDEO_BOTTOM_BAR]: () => VideoBottomBar,
  [Screens.VIDEO_OVERLAY]: () => VideoOverlay,
  [Screens.VIDEO_SIDEBAR]: () => VideoSidebar,
  [Screens.WATCHLIST]: () => Watchlist,
  [Screens.WATCHLIST_COLLECTION]: () => WatchlistCollection,
  [Screens.WEB_BROWSER]: () => WebBrowser,
  [Screens.WELCOME]: () => Welcome,
};

/** The views that `lazyView` can load. */
export const featureViews = {
  ActionSheetAddToWatchlist: () => ActionSheetAddToWatchlist,
  ActionSheetCreateWatchlist: () => ActionSheetCreateWatchlist,
  ContentActionSheet: () => ContentActionSheet,
  EPGPlayer: () => EPGPlayer,
  LiteVideo: () => LiteVideo,
  LiveActionSheet: () => LiveActionSheet,
  MenuPreferences: () => MenuPreferences,
  UserProfileSelectorList: () => UserProfileSelectorList,
  Video: () => Video,
};

export const getMarkdownParser = () => parseMarkdown;
