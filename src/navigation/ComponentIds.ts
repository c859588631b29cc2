/** Fixed ids for components that the app needs to reference. */
export const ComponentIds = {
  BOTTOM_TABS: 'BottomTabs',
  /** Followed by "_" and the tab's index. */
  BOTTOM_TABS_STACK: 'BottomTabsStack',
  CAST_DEVICE_BUTTON: 'CastDeviceButton',
  LIVE_NOW_BUTTON: 'liveButton',
  WATCHLIST_PLUS_BUTTON: 'WatchlistPlusButton',
  SIDE_MENU: 'SideMenu',
  SPLASH_OVERLAY: 'SPLASH_OVERLAY_COMPONENT_ID',
  VIDEO_OVERLAY: 'VIDEO_OVERLAY',
} as const;
