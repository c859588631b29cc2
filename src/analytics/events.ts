/**
 * Analytics event names, grouped by topic. Analytics services depend on them, so keep the
 * spellings, even irregular ones.
 */

export const AccountEvents = {
  DELETE_STARTED: 'account.delete.started',
  DELETE_NEXT: 'account.delete.next',
  DELETE_CANCELLED: 'account.delete.cancelled',
  DELETE_CONSENT: 'account.delete.consent',
  DELETE_ERROR: 'account.delete.error',
  DELETE_CONFIRMED: 'account.delete.confirmed',
  TAB_CHANGED: 'account.tab.changed',
  PROFILE_EDITED: 'account.profile.edited',
  PROFILE_SUBMITTED: 'account.profile.submitted',
  PROFILE_ERROR: 'account.profile.error',
  ADDRESS_EDITED: 'account.address.edited',
  ADDRESS_SUBMITTED: 'account.address.submitted',
  ADDRESS_ERROR: 'account.address.error',
  CONSENT_UPDATED: 'account.consent.updated',
  CONSENT_ERROR: 'account.consent.error',
  PASSWORD_UPDATED: 'account.password.updated',
  OUTBOUND_LINK_CLICKED: 'account.outbound.link.clicked',
} as const;

/**
 * Keys don't always mirror values: STARTED stands for 'login.form.started', so a name can't be
 * derived from its key. Cancelling is spelled with one "l" here and in the signup events, but with
 * two in 'account.delete.cancelled'.
 */
export const LoginEvents = {
  SUCCESS: 'login.success',
  ERROR: 'login.error',
  STARTED: 'login.form.started',
  FORGOTTEN_PASSWORD: 'login.forgotten-password.click',
  FORGOTTEN_PASSWORD_SUBMITTED: 'login.forgotten-password.submitted',
  FORGOTTEN_PASSWORD_ERROR: 'login.forgotten-password.error',
  PASSWORD_RESET_FIELD_FOCUS: 'login.password-reset.field.focused',
  FIELD_FOCUSED: 'login.field.focused',
  BUTTON_NEXT_PRESSED: 'login.button.next.pressed',
  CLOSED: 'login.closed',
  CANCELED: 'login.canceled',
} as const;

/**
 * These have a prefix of their own, so a filter on 'login.' or 'signup.' doesn't catch them.
 */
export const AuthenticationFlowEvents = {
  CREATE: 'authentication.flow.create',
  DELETE: 'authentication.flow.delete',
} as const;

/**
 * Shares its prefix with AppEvents.SESSION_START. An expiry noticed by the video heartbeat has a
 * separate name, VideoEvents.SESSION_EXPIRED.
 */
export const SessionEvents = {
  SESSION_EXPIRED: 'session.expired',
} as const;

/**
 * Pressing the submit button, submitting the form and having it accepted are separate events, so a
 * failed attempt can be told from a finished one. Likewise, 'signup.terms.closed' concerns the
 * terms and 'signup.closed' the signup itself.
 */
export const SignupEvents = {
  FORM_STARTED: 'signup.form.started',
  FORM_SUBMITTED: 'signup.form.submitted',
  FORM_ACCEPTED: 'signup.form.accepted',
  TERMS_ACCEPTED: 'signup.terms.accepted',
  FORM_ERROR: 'signup.form.error',
  FIELD_FOCUSED: 'signup.field.focused',
  BUTTON_NEXT_PRESSED: 'signup.button.next.pressed',
  BUTTON_SUBMIT_PRESSED: 'signup.button.submit.pressed',
  STEP_PRESSED: 'signup.step.pressed',
  CLOSED: 'signup.closed',
  CANCELED: 'signup.canceled',
  TERMS_CLOSED: 'signup.terms.closed',
  SIGNUP_COMPLETED: 'signup.completed',
  EMAIL_SUGGESTION_ACCEPTED: 'signup.email.suggestion.accepted',
} as const;

export const UserEvents = {
  SET_USER: 'user.set',
  UNSET_USER: 'user.unset',
} as const;

/**
 * The endings for pagination and calls to action recur in other groups, such as
 * 'epg.pagination.next' and 'playlist.cta.primary'. Only the prefix tells where the event came
 * from.
 */
export const CarouselEvents = {
  CARD_CLICK: 'carousel.card.click',
  PAGINATION_PREVIOUS: 'carousel.pagination.previous',
  PAGINATION_NEXT: 'carousel.pagination.next',
  CTA_PRIMARY: 'carousel.cta.primary',
  CTA_SECONDARY: 'carousel.cta.secondary',
} as const;

/**
 * The name carries the reason for the logout. Hyphens join words within one part, as in
 * 'user-requested', while the two token events use a further dot, so 'logout.token.' selects both.
 */
export const LogoutEvents = {
  THIRD_PARTY: 'logout.third-party',
  USER_REQUESTED: 'logout.user-requested',
  TOKEN_EXPIRED: 'logout.token.expired',
  TOKEN_INVALIDATED: 'logout.token.invalidated',
} as const;

/**
 * LOAD_MORE is shortened to 'playlist.more'. The favorites, history, news and live-now groups
 * follow the same pattern, but the section group doesn't.
 */
export const PlaylistEvents = {
  CARD_CLICK: 'playlist.card.click',
  CTA_PRIMARY: 'playlist.cta.primary',
  CTA_SECONDARY: 'playlist.cta.secondary',
  LOAD_MORE: 'playlist.more',
} as const;

/**
 * The prefix is the plural 'watchlists.', unlike the key of the group. MORE_CONTENT and MORE_LISTS
 * differ in what is loaded: further items or further lists.
 */
export const WatchlistEvents = {
  ADD_TO_LIST: 'watchlists.add.to.list',
  REMOVE_FROM_LIST: 'watchlists.remove.from.list',
  CREATE: 'watchlists.create',
  DELETE: 'watchlists.delete',
  RENAME: 'watchlists.rename',
  SHARE: 'watchlists.share',
  MORE_CONTENT: 'watchlists.more.content',
  MORE_LISTS: 'watchlists.more.lists',
} as const;

/**
 * Repeats three endings of the watchlist events under 'mylist.', so the two features stay apart in
 * reports.
 */
export const MyListEvents = {
  ADD_TO_LIST: 'mylist.add.to.list',
  REMOVE_FROM_LIST: 'mylist.remove.from.list',
  MORE_CONTENT: 'mylist.more.content',
} as const;

export const HeroEvents = {
  SLIDE_DISPLAYED: 'hero.slide.displayed',
} as const;

/**
 * Closing an interstitial is not in this group: that name is VideoEvents.INTERSTITIAL_CLOSED,
 * 'video.interstitial.closed'.
 */
export const InterstitialEvents = {
  CTA_CLICK: 'interstitial.cta.click',
  LOADED: 'interstitial.loaded',
} as const;

export const RelatedContentEvents = {
  LOADED: 'related.content.loaded',
  CLICK: 'related.content.click',
} as const;

/**
 * The prefix contains a hyphen, so splitting 'user-profiles.switch' at the dots gives two parts,
 * not three.
 */
export const UserProfilesEvents = {
  SWITCH: 'user-profiles.switch',
  CREATE: 'user-profiles.create',
  DELETE: 'user-profiles.delete',
} as const;

export const PartitionsEvents = {
  VIEW: 'partitions.view',
  UPDATE: 'partitions.update',
} as const;

/**
 * Spelled 'favorites' here and in the video events, but 'favourites' in EpgEvents; a search for
 * one spelling misses the other.
 */
export const FavoritesEvents = {
  CARD_CLICK: 'favorites.card.click',
  LOAD_MORE: 'favorites.more',
  ADD: 'favorites.add',
  REMOVE: 'favorites.remove',
} as const;

export const HistoryEvents = {
  CARD_CLICK: 'history.card.click',
  LOAD_MORE: 'history.more',
} as const;

export const NewsEvents = {
  CARD_CLICK: 'news.card.click',
  LOAD_MORE: 'news.more',
} as const;

/**
 * The prefix itself has a dot, so 'live.now.more' has three parts where 'news.more' has two.
 */
export const LiveNowEvents = {
  OPEN: 'live.now.open',
  CLOSE: 'live.now.close',
  CARD_CLICK: 'live.now.card.click',
  LOAD_MORE: 'live.now.more',
} as const;

/**
 * QUERY is the bare word 'search', which also begins the other names here and 'search.ad.query'.
 * Compare it as a whole, since a prefix match would catch them all.
 */
export const SearchEvents = {
  QUERY: 'search',
  RESULTS: 'search.results',
  CLICK: 'search.results.click',
  OPEN: 'search.open',
} as const;

export const FighterPageEvents = {
  CATEGORY: 'fighter-page.category',
  PROFILE: 'fighter-page.profile',
  VIDEO: 'fighter-page.video',
} as const;

/**
 * Several pairs look alike but are different events: CLICK_PRIMARY_CTA is 'section.primary' and
 * CTA_PRIMARY is 'section.cta.primary'. Note also that 'section.more' is CLICK_MORE, whereas
 * LOAD_MORE is 'section.load.more'; in the playlist group the short form belongs to LOAD_MORE.
 */
export const SectionEvents = {
  CLICK_PRIMARY_CTA: 'section.primary',
  CLICK_SECONDARY_CTA: 'section.secondary',
  CLICK_MORE: 'section.more',
  LOAD_MORE: 'section.load.more',
  CONTENT_LOADED: 'section.content.loaded',
  CTA_PRIMARY: 'section.cta.primary',
  CTA_SECONDARY: 'section.cta.secondary',
  VIEW: 'section.view',
} as const;

/**
 * VIEW has the same value as ContentEvents.PROMO_VIEW, so a receiver can't tell by name which
 * constant was used. Changing one of them alone would split the event in two.
 */
export const PromoEvents = {
  VIEW: 'promo.view',
  CLICK: 'promo.click',
  DISMISS: 'promo.dismiss',
} as const;

/**
 * These begin with 'play.' and name the button used. Playback itself is reported under
 * 'video.playback.', so the two can't be selected with one prefix that ends in a dot.
 */
export const PlayButtonEvents = {
  PLAY_FROM_LIVE_BUTTON: 'play.from.live.button',
  PLAY_FROM_BEGINNING_BUTTON: 'play.from.beginning.button',
  RESUME_PLAY_BUTTON: 'play.resume.button',
} as const;

export const CalendarEvents = {
  ADD_TO_CALENDAR: 'calendar.add',
} as const;

export const DeeplinkEvents = {
  VIDEO_OPENED: 'deeplink.video.opened',
} as const;

export const GridEvents = {
  END_REACHED: 'grid.end',
  PAGE_LOADED: 'grid.page.loaded',
} as const;

/**
 * The two names have no common prefix; what they share is the part 'ad', which stands in the
 * middle of each.
 */
export const ADEvents = {
  SEARCH_AD: 'search.ad.query',
  BROWSE_FILTER_APPLIED: 'browse.filter.ad.applied',
} as const;

/**
 * INTERNAL_CAMPAIGN_IMPRESSION is written with spaces and capitals, so code that splits names at
 * dots gets it back as a single part.
 */
export const ContentEvents = {
  INTERNAL_CAMPAIGN: 'internal.campaign',
  INTERNAL_CAMPAIGN_IMPRESSION: 'Internal Campaign Impression',
  PROMO_VIEW: 'promo.view',
} as const;

/**
 * Covers clicks on downloaded series and seasons; the progress of a download is reported by the
 * 'video.download.' names in VideoEvents.
 */
export const DownloadEvents = {
  SERIES_CLICKED: 'download.series.clicked',
  SEASON_CLICKED: 'download.season.clicked',
} as const;

/**
 * Moving through the guide has three pairs of names, for pagination, scrolling and focus, each
 * with a next and a previous event. PROGRAMME_CLICK is simply 'epg.click'.
 */
export const EpgEvents = {
  PROGRAMME_CLICK: 'epg.click',
  PAGINATE_NEXT: 'epg.pagination.next',
  PAGINATE_PREVIOUS: 'epg.pagination.previous',
  SCROLL_NEXT: 'epg.scroll.next',
  SCROLL_PREVIOUS: 'epg.scroll.previous',
  FOCUS_NEXT: 'epg.focus.next',
  FOCUS_PREVIOUS: 'epg.focus.previous',
  FAVOURITES_ADD: 'epg.favourites.add',
  FAVOURITES_REMOVE: 'epg.favourites.remove',
  SIDEBAR_CLICK: 'epg.sidebar.click',
} as const;

/**
 * The number in a WATCHTIME key is in seconds, but the value switches to minutes: 15 gives '15.s',
 * 300 gives '5.m' (300 / 60), 900 gives '15.m' and 1800 gives '30.m'. PROGRESS keys hold a
 * percentage instead. Some names extend others, such as 'video.sidebar.tab' and
 * 'video.sidebar.tab.info', or 'video.forward' and 'video.forward.30', so match whole names, not
 * prefixes.
 */
export const VideoEvents = {
  LOAD: 'video.load',
  ERROR: 'video.error',
  BEACON_ERROR: 'video.beacon.error',
  EXIT: 'video.exit',
  START: 'video.start',
  END: 'video.end',
  ORIENTATION_CHANGE: 'video.orientation',
  ANNOTATIONS_SHOW: 'video.annotations.show',
  ANNOTATIONS_HIDE: 'video.annotations.hide',
  ANNOTATIONS_CLICK: 'video.annotations.click',
  TEXT_TRACK_SELECT: 'video.texttrack.select',
  AUDIO_TRACK_SELECT: 'video.audiotrack.select',
  PLAYBACK_SPEED_SELECT: 'video.speed.select',
  PLAYBACK_QUALITY_SELECT: 'video.quality.select',
  FAVORITES_ADD: 'video.favorites.add',
  FAVORITES_REMOVE: 'video.favorites.remove',
  SHARE_BUTTON: 'video.share',
  SIDEBAR_OPEN: 'video.sidebar.open',
  SIDEBAR_CLOSE: 'video.sidebar.close',
  SIDEBAR_TAB: 'video.sidebar.tab',
  SIDEBAR_TAB_INFO: 'video.sidebar.tab.info',
  SIDEBAR_TAB_STATS: 'video.sidebar.tab.stats',
  SETTINGS_OPENED: 'video.settings.opened',
  DISCOVERY_CLICK: 'video.discovery.click',
  DISCOVERY_PREVIOUS: 'video.discovery.previous',
  DISCOVERY_NEXT: 'video.discovery.next',
  PLAYLIST_PREVIOUS: 'video.playlist.previous',
  PLAYLIST_NEXT: 'video.playlist.next',
  PLAYLIST_SHOWN: 'video.playlist.shown',
  PLAYLIST_HIDE: 'video.playlist.hide',
  PLAYLIST_CLICK: 'video.playlist.click',
  PLAYLIST_AUTOPLAY_NEXT: 'video.playlist.autoplay.next',
  RETRY_BUTTON: 'video.retry.button',
  AIRPLAY: 'video.airplay',
  UNKNOWN: 'video.unknown',
  KEYBOARD_SHORTCUT: 'video.keyboard.shortcut',
  PLAY: 'video.playback.play',
  PAUSE: 'video.playback.pause',
  SEEK: 'video.playback.seek',
  GO_LIVE: 'video.playback.golive',
  MUTE: 'video.playback.mute',
  UNMUTE: 'video.playback.unmute',
  VOLUME_CHANGE: 'video.playback.volume',
  STALLED: 'video.playback.stalled',
  HEARTBEAT: 'video.heartbeat',
  SESSION_EXPIRED: 'video.heartbeat.session.expired',
  CHROMECAST_START: 'video.chromecast.start',
  CHROMECAST_ERROR: 'video.chromecast.error',
  CHROMECAST_END: 'video.chromecast.end',
  FULLSCREEN_ON: 'video.fullscreen.on',
  FULLSCREEN_OFF: 'video.fullscreen.off',
  PIP_ON: 'video.pip.on',
  PIP_OFF: 'video.pip.off',
  PROGRESS_25: 'video.25.percent',
  PROGRESS_50: 'video.50.percent',
  PROGRESS_75: 'video.75.percent',
  WATCHTIME_15: 'video.watchtime.15.s',
  WATCHTIME_300: 'video.watchtime.5.m',
  WATCHTIME_900: 'video.watchtime.15.m',
  WATCHTIME_1800: 'video.watchtime.30.m',
  AD_STARTED: 'video.ad.started',
  AD_ENDED: 'video.ad.ended',
  LIVE_BUTTON: 'video.live.button',
  FORWARD: 'video.forward',
  BACKWARD: 'video.backward',
  FORWARD_LIVE: 'video.forward.live',
  FORWARD_30: 'video.forward.30',
  REWIND_30: 'video.rewind.30',
  FORWARD_10: 'video.forward.10',
  REWIND_10: 'video.rewind.10',
  SEEKBAR: 'video.seekbar',
  DOWNLOAD_PRESSED: 'video.download.pressed',
  DOWNLOAD_SUCCESSFUL: 'video.download.successful',
  DOWNLOAD_ERROR: 'video.download.error',
  DOWNLOAD_PAUSE: 'video.download.pause',
  DOWNLOAD_RESUME: 'video.download.resume',
  INTERSTITIAL_CLOSED: 'video.interstitial.closed',
  MULTIVIEW_OPEN: 'video.multiview.open',
  MULTIVIEW_CLOSE: 'video.multiview.close',
  SKIPINTRO_CLICK: 'video.skip.button.clicked',
} as const;

/**
 * The second part tells the expanded controls from the mini ones, so the same action has two
 * names, such as 'chromecast.expanded.play' and 'chromecast.mini.play'. The start, end and errors
 * of casting are under 'video.chromecast.' in VideoEvents.
 */
export const ChromecastEvents = {
  CHROMECAST_EXPANDED_OPEN: 'chromecast.expanded.open',
  CHROMECAST_EXPANDED_CLOSE: 'chromecast.expanded.close',
  CHROMECAST_EXPANDED_DISCONNECTED: 'chromecast.expanded.disconnect',
  CHROMECAST_EXPANDED_SETTINGS: 'chromecast.expanded.settings',
  CHROMECAST_EXPANDED_SETTINGS_PRESSED: 'chromecast.expanded.settingsPressd',
  CHROMECAST_EXPANDED_REWIND: 'chromecast.expanded.rewind',
  CHROMECAST_EXPANDED_FORWARD: 'chromecast.expanded.forward',
  CHROMECAST_EXPANDED_PLAY: 'chromecast.expanded.play',
  CHROMECAST_EXPANDED_PAUSE: 'chromecast.expanded.pause',
  CHROMECAST_EXPANDED_RESTART: 'chromecast.expanded.restart',
  CHROMECAST_MINI_PLAY: 'chromecast.mini.play',
  CHROMECAST_MINI_PAUSE: 'chromecast.mini.pause',
  CHROMECAST_MINI_RESTART: 'chromecast.mini.restart',
} as const;

/**
 * Not the same as 'video.fullscreen.on' and 'video.fullscreen.off' in VideoEvents; the names
 * aren't interchangeable.
 */
export const FullscreenEvents = {
  ON: 'fullscreen.on',
  OFF: 'fullscreen.off',
} as const;

export const NavigationEvents = {
  GENERAL: 'navigation.general',
} as const;

export const AppEvents = {
  SESSION_START: 'session.start',
} as const;

/**
 * A rollback is not under 'ota.update.', so a filter on that prefix sees the start, success and
 * failure of an update only.
 */
export const OTAEvents = {
  UPDATE_START: 'ota.update.start',
  UPDATE_SUCCESS: 'ota.update.success',
  UPDATE_FAILURE: 'ota.update.failure',
  ROLLBACK: 'ota.rollback',
} as const;

/**
 * The two quality events concern the preferences; choosing a quality in the video is
 * VideoEvents.PLAYBACK_QUALITY_SELECT.
 */
export const PreferencesEvents = {
  CLOSE: 'preferences.close',
  DOWNLOAD_QUALITY_SET: 'preferences.download.quality.set',
  OPEN: 'preferences.open',
  PLAYBACK_QUALITY_SET: 'preferences.playback.quality.set',
  UPDATE: 'preferences.update',
} as const;

/**
 * The app's popup and the native review have separate "shown" events, so the first being shown
 * doesn't imply the second.
 */
export const ReviewEvents = {
  POPUP_NEGATIVE_CLICK: 'review.popup.negative.click',
  POPUP_POSITIVE_CLICK: 'review.popup.positive.click',
  POPUP_ASK_AGAIN_CLICK: 'review.popup.ask-again.click',
  POPUP_SHOWN: 'review.popup.shown',
  NATIVE_REVIEW_SHOWN: 'review.native.shown',
} as const;

export const MenuEvents = {
  MENU_CLICK: 'menu.click',
  MENU_TOGGLE: 'menu.toggle',
} as const;

/** Outcomes of the prompt that asks whether the user likes the app. */
export type UserEngagementOutcome = 'HAPPY_PATH' | 'NON_HAPPY_PATH' | 'NOT_SHOWN';

/**
 * A complete name, whereas the entries below are prefixes that still need a detail.
 */
const HAPPY_PATH_EVENT = 'user-engagement.prompt.actioned.happy-path';
/**
 * Each prefix ends in a dot because the detail is appended directly. The record is partial, so
 * looking up an outcome may give undefined.
 */
const DETAILED_ENGAGEMENT_EVENTS: Partial<Record<UserEngagementOutcome, string>> = {
  NON_HAPPY_PATH: 'user-engagement.prompt.actioned.',
  NOT_SHOWN: 'user-engagement.prompt.not-shown.',
};

/**
 * Builds the name from the outcome and detail: NON_HAPPY_PATH with 'Not.Now' gives
 * 'user-engagement.prompt.actioned.Not.Now'. The detail isn't normalized, so its capitals and dots
 * end up in the event name.
 */
export function getUserEngagementEvent(
  outcome: UserEngagementOutcome,
  detail?: string,
): string | undefined {
  // Returns before the detail is looked at, so the happy path always has one and the same name.
  if (outcome === 'HAPPY_PATH') return HAPPY_PATH_EVENT;
  const prefix = DETAILED_ENGAGEMENT_EVENTS[outcome];
  // Using "||" gives an empty detail the same 'unknown' as a missing one, so no name ends in a
  // dot. An outcome without a prefix gives undefined instead of a broken name.
  return prefix && prefix + (detail || 'unknown');
}

export const Orientation = {
  LANDSCAPE: 'LANDSCAPE',
  PORTRAIT: 'PORTRAIT',
} as const;

export const Tabs = {
  INFO: 'info',
  FIGHT_CARD: 'fightCard',
  SCHEDULE: 'schedule',
} as const;
