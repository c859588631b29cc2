import type { Step, Stop } from './types';

const play: Step = { link: 'video/900021' };
const fanZone: Step = { link: 'plugin/fan-zone' };
const sidePanel: Step[] = [
  { press: 'haldenFullscreenButton', isPhoneOnly: true },
  { press: 'haldenExternalOverlayButton' },
];

export const pluginStops: Stop[] = [
  // A tablet in landscape has no tabs under the player, so no stop may press one.
  { name: 'plugins-player', steps: [play], screens: ['videoOverlay'] },
  {
    name: 'plugins-chat',
    isPhoneOnly: true,
    steps: [fanZone, { fill: 'chatInput', text: 'Come on!' }, { press: 'chatSend' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-page',
    isPhoneOnly: true,
    steps: [{ link: 'plugin/predictor' }, { waitFor: 'pluginPage' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-unknown-programme',
    isPhoneOnly: true,
    steps: [{ link: 'plugin/no-programme' }, { waitFor: 'NO_RESULTS' }],
    screens: ['plugin'],
  },
  { name: 'plugins-side-panel', steps: [play, ...sidePanel], screens: ['videoSidebar'] },
  {
    name: 'plugins-side-statistics',
    steps: [{ link: 'video/900022' }, ...sidePanel],
    screens: ['norvMessagingOverlay'],
  },
  {
    name: 'plugins-timeline',
    steps: [fanZone, { press: 'LIVE_LIKE_TIMELINE' }, { press: 'widgetOption-a' }],
    screens: ['plugin'],
    scrolls: 1,
  },
  {
    name: 'plugins-leaderboard',
    steps: [fanZone, { press: 'LIVE_LIKE_LEADERBOARD_season' }],
    screens: ['plugin'],
  },
  {
    name: 'plugins-broken',
    steps: [{ link: 'plugin/broken' }, { waitFor: 'NO_RESULTS' }],
    screens: ['plugin'],
  },
];
