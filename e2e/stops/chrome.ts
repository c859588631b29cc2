import type { Stop } from './types';

const sheet = (name: string, step: Stop['steps'][number]): Stop => ({
  name: `sheet-${name}`,
  steps: [step],
  screens: ['actionSheet'],
});

const openMenu = [{ press: 'SIDE_MENU_BUTTON' }, { waitFor: 'SIDE_MENU_SCREEN' }];

const HELP_PAGE = 'https://www.vantor.example/help';

export const chromeStops: Stop[] = [
  {
    name: 'menu',
    steps: openMenu,
    screens: ['menu', 'navbarCenterLogo', 'navbarLiveButton'],
  },
  {
    name: 'menu-guest',
    // The second realm has no guests.
    realm: 'qor.vantor',
    user: null,
    steps: openMenu,
    screens: ['menu'],
  },
  {
    name: 'top-bar-buttons',
    steps: [
      {
        call: ({ navigation, NavigationState: { componentId } }) => {
          const button = { title: 'Watch', type: 'VIEW', data: { view: 'live' }, style: {} };
          const rightButtons = Object.entries({
            navbarWatchlistPlusButton: {},
            navbarIconButton: { icon: 'Search', accessibilityLabel: 'Search' },
            navbarCustomButton: { button },
            navbarCastDeviceButton: {},
          }).map(([name, passProps]) => ({ id: name, component: { name, passProps } }));
          return navigation.mergeOptions?.(componentId, { topBar: { rightButtons } });
        },
      },
    ],
    screens: [
      'navbarWatchlistPlusButton',
      'navbarIconButton',
      'navbarCustomButton',
      'navbarCastDeviceButton',
    ],
  },
  {
    name: 'splash',
    steps: [{ call: ({ overlays }) => overlays.showSplashOverlay?.() }],
    screens: ['splash'],
  },
  {
    name: 'splash-animation',
    preset: 'splash',
    steps: [{ call: ({ overlays }) => overlays.showSplashOverlay?.() }],
    screens: ['splash'],
  },
  { name: 'upgrade', preset: 'upgrade', user: null, steps: [], screens: ['upgrade'] },
  sheet('menu', {
    call: ({ sheets }) =>
      sheets.showActionSheetMenu?.({
        actionSheetTitle: 'Fight of the year',
        options: ['Share list', 'Rename list', 'Delete list'],
        destructiveButtonIndex: 2,
        onSelect: () => {},
      }),
  }),
  sheet('selection', {
    call: ({ sheets }) =>
      sheets.askForSelection?.({
        title: 'Language',
        options: ['English', 'Español', 'Русский'].map(label => ({ label, value: label })),
        value: 'English',
      }),
  }),
  sheet('content', {
    call: ({ sheets, store, NavigationState: { componentId } }) => {
      const items = Object.entries(store.getState().content.contents);
      const item = items.find(([key]) => key.startsWith('VOD.'))?.[1];
      return sheets.showContentSheet?.({ item, componentId });
    },
  }),
  sheet('live', {
    call: ({ sheets, store }) => {
      const channel = Object.values(store.getState().content.contents).find(
        item => item.type === 'LIVE' && item.programmingInfo?.currentProgramme,
      );
      return sheets.showLiveSheet?.({ id: channel?.id, type: 'LIVE' });
    },
  }),
  sheet('new-watchlist', { call: ({ sheets }) => sheets.showWatchlistSheet?.() }),
  sheet('add-to-watchlist', {
    call: ({ sheets }) => sheets.showWatchlistSheet?.({ id: 8601, type: 'VOD' }),
  }),
  {
    // A phone in landscape leaves a sheet little height.
    name: 'sheet-full-screen',
    isPhoneOnly: true,
    steps: [
      { link: 'video/900001' },
      { press: 'haldenFullscreenButton' },
      { call: ({ sheets }) => sheets.showWatchlistSheet?.({ id: 8601, type: 'VOD' }) },
    ],
    screens: ['actionSheet'],
  },
  {
    name: 'toast',
    steps: [
      {
        call: ({ overlays }) => overlays.showToast?.({ message: 'Saved', duration: 'PERSISTENT' }),
      },
    ],
    screens: ['toast'],
  },
  {
    name: 'snackbar',
    steps: [{ call: ({ overlays }) => overlays.showUndoOverlay?.(() => {}, 2) }],
    screens: ['snackbarOverlay'],
  },
  {
    name: 'tooltip',
    steps: [{ call: ({ sheets }) => sheets.showTooltip?.('Turn the phone') }],
    screens: ['tooltip'],
  },
  {
    name: 'popup-review',
    steps: [{ call: ({ overlays }) => overlays.showOverlay?.({ screen: 'reviewPopUp' }) }],
    screens: ['reviewPopUp'],
  },
  {
    name: 'popup-promo',
    steps: [
      {
        call: ({ overlays, store }) => {
          const promo = { id: 7, title: 'Two belts, one night', cta: 'See the card', link: {} };
          store.dispatch({ type: '[Promo] FETCH_PROMO_FULFILLED', payload: promo });
          return overlays.showOverlay?.({ screen: 'promoPopup' });
        },
      },
    ],
    screens: ['promoPopup'],
  },
  {
    name: 'performance-toolbar',
    steps: [
      { call: ({ overlays }) => overlays.showOverlay?.({ screen: 'PerformanceMonitorToolbar' }) },
    ],
    screens: ['PerformanceMonitorToolbar'],
  },
  {
    name: 'web-browser',
    steps: [
      {
        call: ({ sheets, NavigationState: { componentId } }) =>
          sheets.openLink?.(componentId, { link: 'https://www.vantor.example/help' }),
      },
    ],
    screens: ['webBrowser'],
  },
  {
    name: 'web-embedded',
    steps: [{ open: 'embeddedWebPage', props: { link: HELP_PAGE } }],
    screens: ['embeddedWebPage'],
  },
  {
    name: 'web-tab',
    steps: [{ open: 'bottomTabWebView', props: { outboundLink: HELP_PAGE } }],
    screens: ['bottomTabWebView'],
  },
  { name: 'account', steps: [{ link: 'account' }], screens: ['account'] },
  ...['accountInformation', 'preferences', 'settings', 'lab'].map(screen => ({
    name: screen,
    steps: [{ open: screen, props: { defaultToCurrentUserProfile: true } }],
    screens: [screen],
  })),
];
