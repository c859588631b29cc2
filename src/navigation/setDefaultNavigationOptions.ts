import { DeviceInfo } from '#/base/DeviceInfo';
import { isAndroid, isIos, isTablet } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { store } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { LanguageSelectors } from '#/labels/language/selectors';
import { tint } from '#/lib/colors/tint';
import { dialog } from '#/platform/dialog';
import { navigation } from '#/platform/navigation';
import type { LayoutOrientation, ScreenOptions } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';
import { builtInRealm } from '#/realm/documents/builtInRealm';
import { getFontName } from '#/realm/getLanguageFont';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { RealmTheme } from '#/realm/types';
import { Style } from '#/theme/Style';
import { BOTTOM_TABS_HIDDEN, getBackButton } from './presets';

/** These versions render a layout's background over its content. */
const isOldAndroid = () => isAndroid && DeviceInfo.osVersion.startsWith('4');

function getAllowedOrientations(): LayoutOrientation[] {
  if (!isTablet) return ['portrait'];
  if (SupportedFeatures.dynamic.enableTabletRotation) return ['sensor', 'landscape', 'portrait'];
  return [isAndroid ? 'sensorLandscape' : 'landscape'];
}

const asText = (value: unknown) => (typeof value === 'string' ? value : undefined);

function getTabColors(theme?: RealmTheme): { text: string; selected?: string } {
  const { settings, androidSettings, iosSettings } = builtInRealm;
  const platform = isIos ? iosSettings : androidSettings;
  const colors = theme?.colors;
  return {
    text: colors?.mobileColors.menuText || asText(platform?.MENU_TEXT_COLOUR) || Style.WHITE_COLOR,
    selected:
      colors?.mobileColors.menuSelectedText ||
      asText(platform?.MENU_SELECTED_TEXT_COLOUR) ||
      colors?.primary ||
      settings.PRIMARY_COLOR,
  };
}

function getTopBar(theme?: RealmTheme): ScreenOptions['topBar'] {
  const { accessibilityLabel, color, testID } = getBackButton();
  const { settings } = builtInRealm;
  return {
    visible: true,
    drawBehind: true,
    elevation: 0,
    noBorder: true,
    scrollEdgeAppearance: { active: false, noBorder: true },
    background: { color: 'transparent', translucent: true, blur: false },
    title: {
      fontSize: 16,
      color: Style.WHITE_COLOR,
      fontFamily: theme ? theme.fonts.primaryName : getFontName(settings.PRIMARY_FONT_URL),
    },
    backButton: { accessibilityLabel, color, testID, enableMenu: false, showTitle: false },
    testID: TestIDs.TOP_BAR_TITLE,
  };
}

function getBottomTab(theme?: RealmTheme): ScreenOptions['bottomTab'] {
  const { text, selected } = getTabColors(theme);
  const { settings } = builtInRealm;
  return {
    fontSize: 10,
    fontFamily: theme?.fonts.secondaryBoldName || getFontName(settings.SECONDARY_BOLD_FONT_URL),
    textColor: text,
    iconColor: text,
    selectedTextColor: selected,
    selectedIconColor: selected,
  };
}

/** Sets the default options for every screen, plus the text direction and the dialog fonts. */
export function setDefaultNavigationOptions(theme?: RealmTheme): void {
  const state = store.getState();
  const isRTL = LanguageSelectors.getIsRTL(state);
  textDirection.set(isRTL, LanguageSelectors.getLanguage(state).replace('_', '-'));

  const { secondaryBoldName, secondaryName } = theme?.fonts ?? Style.FONTS;
  dialog.setFonts({ strong: secondaryBoldName, text: secondaryName });

  const ownBackground = theme?.colors.background ?? builtInRealm.settings.BG_COLOR;
  const background = ownBackground || Style.BLACK_COLOR;
  const options: ScreenOptions = {
    statusBar: { style: 'light', backgroundColor: background },
    layout: {
      direction: isRTL ? 'rtl' : 'ltr',
      backgroundColor: isOldAndroid() ? undefined : background,
      componentBackgroundColor: 'transparent',
      orientation: getAllowedOrientations(),
    },
    modalPresentationStyle: 'fullScreen',
    topBar: getTopBar(theme),
    bottomTabs: {
      ...BOTTOM_TABS_HIDDEN.bottomTabs,
      animate: true,
      backgroundColor: tint(background),
      titleDisplayMode: 'alwaysShow',
      testID: TestIDs.BOTTOM_TAB,
    },
    bottomTab: getBottomTab(theme),
    sideMenu: { left: { enabled: false }, right: { enabled: false } },
    animations: {
      setRoot: { waitForRender: false },
      push: { waitForRender: true },
      showModal: { waitForRender: true },
    },
  };
  navigation
    .setDefaultOptions(options)
    .catch(payload => LoggerService.logError({ message: 'setDefaultNavigationOptions', payload }));
}
