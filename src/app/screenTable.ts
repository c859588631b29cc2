import { Browse } from '#/browse/screens/Browse';
import { CustomSection } from '#/browse/screens/CustomSection';
import { Favourites } from '#/browse/screens/Favourites';
import { History } from '#/browse/screens/History';
import { Home } from '#/browse/screens/Home';
import { Live } from '#/browse/screens/Live';
import { News } from '#/browse/screens/News';
import { CastDeviceButton } from '#/chrome/buttons/CastDeviceButton';
import { LiveButton } from '#/chrome/buttons/LiveButton';
import { NavbarCenterBrandLogo } from '#/chrome/buttons/NavbarCenterBrandLogo';
import { NavbarCustomButton } from '#/chrome/buttons/NavbarCustomButton';
import { NavbarIconButton } from '#/chrome/buttons/NavbarIconButton';
import { WatchlistPlusButton } from '#/chrome/buttons/WatchlistPlusButton';
import { Menu } from '#/chrome/menu/Menu';
import { PromoPopup } from '#/chrome/promo/PromoPopup';
import { ReviewPopUp } from '#/chrome/review/ReviewPopUp';
import { SnackbarOverlay } from '#/chrome/snackbar/SnackbarOverlay';
import { Splash } from '#/chrome/splash/Splash';
import { Toast } from '#/chrome/toast/Toast';
import { Tooltip } from '#/chrome/tooltip/Tooltip';
import { Upgrade } from '#/chrome/upgrade/Upgrade';
import { ActionSheet } from '#/components/sheets/ActionSheet';
import { Screens } from '#/navigation/Screens';
import type { ScreenComponent } from '#/platform/navigation/types';

/** Screens by name. Functions, so that a screen's module is evaluated only when it is shown. */
export type ScreenTable = Record<string, () => ScreenComponent>;

/**
 * What the browser downloads before the first card: the first screens, the chrome and the top-bar
 * buttons. Every other screen belongs in `featureTable.ts`, which explains the split.
 */
export const screenTable: ScreenTable = {
  [Screens.ACTION_SHEET]: () => ActionSheet,
  [Screens.BROWSE]: () => Browse,
  [Screens.CUSTOM_SECTION]: () => CustomSection,
  [Screens.FAVOURITES]: () => Favourites,
  [Screens.HISTORY]: () => History,
  [Screens.HOME]: () => Home,
  [Screens.LIVE]: () => Live,
  [Screens.MENU]: () => Menu,
  [Screens.NAVBAR_CAST_DEVICE_BUTTON]: () => CastDeviceButton,
  [Screens.NAVBAR_CENTER_LOGO]: () => NavbarCenterBrandLogo,
  [Screens.NAVBAR_CUSTOM_BUTTON]: () => NavbarCustomButton,
  [Screens.NAVBAR_ICON_BUTTON]: () => NavbarIconButton,
  [Screens.NAVBAR_LIVE_BUTTON]: () => LiveButton,
  [Screens.NAVBAR_WATCHLIST_PLUS_BUTTON]: () => WatchlistPlusButton,
  [Screens.NEWS]: () => News,
  [Screens.PROMO_POPUP]: () => PromoPopup,
  [Screens.REVIEW_POPUP]: () => ReviewPopUp,
  [Screens.SNACKBAR_OVERLAY]: () => SnackbarOverlay,
  [Screens.SPLASH]: () => Splash,
  [Screens.TOAST]: () => Toast,
  [Screens.TOOLTIP]: () => Tooltip,
  [Screens.UPGRADE]: () => Upgrade,
};
