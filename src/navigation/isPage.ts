import type { ComponentEvent } from '#/platform/navigation/types';
import { Screens } from './Screens';

/** Components shown on or over a page that aren't pages themselves. */
const NON_PAGE_SCREENS = new Set<string>([
  Screens.MENU,
  Screens.NAVBAR_CENTER_LOGO,
  Screens.NAVBAR_CUSTOM_BUTTON,
  Screens.NAVBAR_ICON_BUTTON,
  Screens.NAVBAR_LIVE_BUTTON,
  Screens.NAVBAR_CAST_DEVICE_BUTTON,
  Screens.NAVBAR_WATCHLIST_PLUS_BUTTON,
  Screens.SPLASH,
  Screens.ACTION_SHEET,
  Screens.REVIEW_POPUP,
  Screens.PROMO_POPUP,
  Screens.CONSENT_POPUP,
]);

/** An overlay such as a toast goes away without the page below appearing again. */
export const isPage = ({ componentName, passProps }: ComponentEvent): boolean =>
  passProps?.navigationType !== 'overlay' && !NON_PAGE_SCREENS.has(componentName);
