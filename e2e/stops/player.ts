import type { Step, Stop } from './types';

const play: Step = { link: 'video/900001' };
const fullScreen: Step = { press: 'haldenFullscreenButton', isPhoneOnly: true };
const enableMiniPlayer: Step = {
  call: ({ SupportedFeatures }) => SupportedFeatures.updateConfig({ enableMiniPlayer: true }),
};

const openSidePanel = {
  steps: [play, fullScreen, { press: 'haldenExternalOverlayButton' }],
  screens: ['videoSidebar'],
};

export const playerStops: Stop[] = [
  {
    name: 'player-settings',
    steps: [play, { press: 'haldenSettingsButton' }],
    screens: ['videoOverlay'],
  },
  {
    name: 'player-mini',
    steps: [enableMiniPlayer, play, { press: 'haldenBackButton' }],
    screens: ['videoOverlay', 'home'],
  },
  {
    name: 'player-after-push',
    phone: 'no-insets',
    steps: [play],
    screens: ['videoOverlay'],
  },
  {
    name: 'player-mini-after-push',
    phone: 'no-insets',
    steps: [enableMiniPlayer, play, { press: 'haldenBackButton' }],
    screens: ['videoOverlay', 'home'],
  },
  { name: 'player-split-screen', phone: 'split', steps: [play], screens: ['videoOverlay'] },
  { name: 'player-side-panel', ...openSidePanel },
  { name: 'player-side-panel-tablet', phone: 'tablet', ...openSidePanel },
  {
    name: 'player-sidecar-subtitles',
    steps: [
      { link: 'video/900003' },
      { press: 'haldenSettingsButton' },
      { press: 'haldenSettingsSubtitleButton' },
    ],
    screens: ['videoOverlay'],
  },
  { name: 'player-bottom-bar', steps: [{ open: 'videoBottomBar' }], screens: ['videoBottomBar'] },
];
