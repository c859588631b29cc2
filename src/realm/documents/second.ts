import type { RealmDataRaw } from '../types';
import type { DocumentParams } from './types';

const WEB_HOST = 'www.harbour-league.example';
const AMBER = '#ffb81c';
const INK = '#101418';

const appSettings = {
  id: 'com.qor.second',
  appleId: '1000000002',
  displayName: 'Harbour League',
  deepLinkUrlPrefix: 'harbourleague',
  supportedVersion: '1.0.0',
  enableDownloadToGo: 'DISABLED',
};

/** A small realm without guest access, in English, German and Arabic. */
export function createSecondDocument(_args: DocumentParams): RealmDataRaw {
  return {
    realm: 'qor.second',
    realmFullName: 'Harbour League',
    preferredDomain: WEB_HOST,
    domains: [WEB_HOST, 'harbour-league.example'],
    realmLanguages: [
      { language: 'en', region: 'US' },
      { language: 'de', region: 'DE' },
      { language: 'ar', region: 'AE' },
    ],
    authenticationProviders: [{ name: 'ID' }],
    allowSelfregistration: true,
    requiresConfirmation: false,
    signupWithConsent: false,
    showWelcomeScreen: false,
    guestsAllowed: false,
    fullGuestAccess: 'DISALLOWED',
    pinLoginEnabled: false,
    hasVod: true,
    hasLive: true,
    hasDvr: false,
    videoEndpoint: 'V4',
    liveEndpoint: 'V4',
    currentProgramPlaybackStatus: 'DISABLED',
    systemDefinedWatchlistFavouritesMode: 'DISABLED',
    contentSearchEngine: 'CORVANE',
    geoBlockedContentDisplayMode: 'SHOW',
    posterCardAspectRatio: '2:3',
    vpnAllowed: true,
    watchlistsEnabled: false,
    socialSharingStatus: 'ENABLED',
    settings: {
      PRIMARY_COLOR: AMBER,
      SECONDARY_COLOR: '#f5f7fa',
      TERTIARY_COLOR: '#26303a',
      BG_COLOR: INK,
      SPLASH_BACKGROUND_COLOR: INK,
      EPG_COLOR: '#1b232b',
      PRIMARY_CTA_DEFAULT_COLOUR: AMBER,
      PRIMARY_CTA_DEFAULT_TEXT_COLOUR: INK,
      MENU_SELECTED_TEXT_COLOUR: AMBER,
      CARD_STYLE: 'REGULAR',
      TEXT_TRANSFORMATION: 'NONE',
    },
    iosSettings: {
      PRIMARY_CTA_DEFAULT_COLOUR: AMBER,
      PRIMARY_CTA_DEFAULT_TEXT_COLOUR: INK,
      SECONDARY_CTA_DEFAULT_COLOUR: '#26303a',
      SECONDARY_CTA_DEFAULT_TEXT_COLOUR: '#f5f7fa',
      MENU_SELECTED_TEXT_COLOUR: AMBER,
      ALERT_COLOUR: '#ff6b5e',
    },
    appSettings: { IOS: appSettings, ANDROID: appSettings },
  };
}
