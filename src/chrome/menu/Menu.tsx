import { use, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LoggerService } from '#/base/logging/LoggerService';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { Loader } from '#/components/Loader';
import { dispatchFetchMenu } from '#/flows/dispatchFetch';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { LinearGradient } from '#/platform/gradient';
import { backButtonId, navigation } from '#/platform/navigation';
import type { ScreenOptions, ScreenProps } from '#/platform/navigation/types';
import { SafeAreaView } from '#/platform/safeArea';
import { LazyUserProfileSelectorList } from '#/profiles/avatar/LazyUserProfileSelectorList';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { DimensionContext } from '#/theme/DimensionContext';
import { Style } from '#/theme/Style';
import { getFetchedMenu, getMenuItems } from './getMenuItems';
import { LazyMenuPreferences } from './LazyMenuPreferences';
import { MenuFooter } from './MenuFooter';
import { MenuLinks } from './MenuLinks';
import { MenuOfflineNotice } from './MenuOfflineNotice';
import { MenuProfileHeader } from './MenuProfileHeader';
import { useMenuColors } from './useMenuColors';

export interface MenuProps {
  componentId: string;
  /** When false, the menu is a standalone screen opened from the top bar. */
  isSideMenu?: boolean;
}

/** Maximum height taken by the side menu's other elements. */
const HEIGHT_BESIDE_ITEMS = 200;
const HEIGHT_BESIDE_ITEMS_AND_PROFILE = 300;
/** Items fade out under this gradient as they scroll out of view. */
const FADE_HEIGHT = 30;

/** A short menu starts lower, within reach of the thumb. */
const getTopSpace = (itemCount: number) => (itemCount < 8 ? 0.15 * Style.DEVICE_HEIGHT : 50);

/** Assumes a guest until the stored session has been read. */
function useStoredGuest(): boolean {
  const [isGuest, setGuest] = useState(true);
  useEffect(() => {
    AuthenticationManager.getState().then(
      state => setGuest(state.isGuest),
      error => LoggerService.logError({ message: 'Menu:getState', payload: error }),
    );
  }, []);
  return isGuest;
}

/**
 * Counts how often the menu has appeared; each appearance refetches the menu if it never loaded.
 */
function useAppearances({ componentId, isSideMenu }: Required<MenuProps>): number {
  const [count, setCount] = useState(0);
  const isEmpty = useSelector(getFetchedMenu).data.length === 0;

  const appear = useEffectEvent(() => {
    setCount(previous => previous + 1);
    if (!isEmpty) return;
    dispatchFetchMenu().catch(error =>
      LoggerService.logError({ message: 'Menu:dispatchFetchMenu', payload: error }),
    );
  });
  const goBack = useEffectEvent((buttonId: string) => {
    if (isSideMenu || buttonId !== backButtonId) return;
    NavigationWrapper.withBackwardsNavigation().pop(componentId);
  });

  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => appear(),
      navigationButtonPressed: ({ buttonId }) => goBack(buttonId),
    });
    return () => subscription.remove();
  }, [componentId]);
  return count;
}

/** The realm's menu with the session controls, as a side menu or as a settings screen. */
export function Menu({ componentId, isSideMenu = true }: MenuProps) {
  const { data: fetched, isFetching } = useSelector(getFetchedMenu);
  const items = useSelector(getMenuItems);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const isGuest = useStoredGuest();
  const appearances = useAppearances({ componentId, isSideMenu });
  const window = use(DimensionContext.Context);
  const [contentHeight, setContentHeight] = useState(0);
  const colors = useMenuColors(isSideMenu);

  const { enableUserProfiles } = SupportedFeatures.dynamic;
  const hasProfile = enableUserProfiles && !isGuest;
  const otherHeight = enableUserProfiles ? HEIGHT_BESIDE_ITEMS_AND_PROFILE : HEIGHT_BESIDE_ITEMS;
  const getTarget = () => (isSideMenu ? NavigationState.activeBottomTabStackId : componentId);

  return (
    <SafeAreaView
      edges={['top', 'left', 'right']}
      style={[styles.menu, isSideMenu && styles.sideMenu, { backgroundColor: colors.surface }]}
      testID={TestIDs.SIDE_MENU_SCREEN}
    >
      {enableUserProfiles && isOffline && <MenuOfflineNotice />}
      {hasProfile && !isOffline && isSideMenu && <MenuProfileHeader getTarget={getTarget} />}
      {hasProfile && !isOffline && !isSideMenu && (
        <LazyUserProfileSelectorList componentId={componentId} />
      )}
      <View style={styles.items}>
        {isFetching && !fetched.length ? (
          <Loader />
        ) : (
          <ScrollView
            contentContainerStyle={{ paddingTop: hasProfile ? 0 : getTopSpace(items.length) }}
            onContentSizeChange={(_width, height) => setContentHeight(height)}
            scrollEnabled={!isSideMenu || contentHeight > window.height - otherHeight}
          >
            {isSideMenu && isOffline && !enableUserProfiles && <MenuOfflineNotice />}
            {isSideMenu ? (
              <MenuLinks getTarget={getTarget} items={items} />
            ) : (
              <LazyMenuPreferences componentId={componentId} items={items} />
            )}
          </ScrollView>
        )}
        <LinearGradient
          colors={[colors.surface, hexToRGBA(colors.surface, 0)]}
          pointerEvents="none"
          style={styles.fade}
        />
      </View>
      <MenuFooter
        color={colors.footer}
        getTarget={getTarget}
        isGuest={isGuest}
        // Remounts on each appearance to reset the version tap count.
        key={appearances}
      />
    </SafeAreaView>
  );
}

/** As a screen, the menu pops itself so that it is tracked as backwards navigation. */
Menu.options = ({ isSideMenu }: ScreenProps): ScreenOptions =>
  isSideMenu === false
    ? { topBar: { drawBehind: false, backButton: { popStackOnPress: false } } }
    : {};

const styles = StyleSheet.create({
  menu: { flex: 1 },
  sideMenu: { borderEndWidth: 0.5, borderEndColor: 'rgba(255, 255, 255, 0.2)' },
  items: { flex: 1 },
  fade: { position: 'absolute', top: 0, start: 0, end: 0, height: FADE_HEIGHT },
});
